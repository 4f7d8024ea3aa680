import {useNavigation, useRoute, type RouteProp} from '@react-navigation/native';
import {authGuard, onlineGuard, withGuards} from '@/core/navigation/guards';
import type {Routes} from '@/core/navigation/routes';
import {useHasIdToken} from '@/core/useAuth';
import {MapProvider} from '@/map/MapContext';
import {LoadingOrErrorPage} from '@/ui/LoadingOrErrorPage';
import type {RouteId} from '../routesSlice';
import {RouteDetailScreen} from './RouteDetailScreen';

declare module '@/core/screens' {
  interface RouteParams {
    routeDetailScreen: {routeId: RouteId};
  }
}

export const RootRouteDetailScreen = withGuards(
  authGuard(),
  onlineGuard(),
)(() => {
  const {params} = useRoute<RouteProp<Routes, 'routeDetailScreen'>>();
  const {goBack} = useNavigation();
  const hasIdToken = useHasIdToken();
  return (
    <MapProvider>
      {hasIdToken ? (
        <RouteDetailScreen routeId={params.routeId} />
      ) : (
        <LoadingOrErrorPage goBack={goBack} />
      )}
    </MapProvider>
  );
});
