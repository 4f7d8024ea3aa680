import {useRoute, type RouteProp} from '@react-navigation/native';
import {authGuard, onlineGuard, withGuards} from '@/core/navigation/guards';
import type {Routes} from '@/core/navigation/routes';
import {LoadingScreen} from '@/core/navigation/LoadingScreen';
import {useHasIdToken} from '@/core/useAuth';
import {MapProvider} from '@/map/MapContext';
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
  const hasIdToken = useHasIdToken();
  return (
    <MapProvider>
      {hasIdToken ? <RouteDetailScreen routeId={params.routeId} /> : <LoadingScreen />}
    </MapProvider>
  );
});
