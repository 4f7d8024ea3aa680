import {useNavigation} from '@react-navigation/native';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {useAuthRedirect} from '@/core/navigation/AuthRedirectContext';
import {NAVIGATORS, SCREENS} from '@/core/screens';
import {useIsAnonymousUser} from '@/core/useAuth';
import type {RouteId} from '../routesSlice';

/** Opens the page of a route. Travellers without an account get there after signing in. */
export function useOpenRoute() {
  const {navigate} = useNavigation();
  const isAnonymous = useIsAnonymousUser();
  const {setRedirectTo} = useAuthRedirect();
  return useStableCallback((routeId: RouteId) => {
    if (!isAnonymous) return navigate(SCREENS.routeDetailScreen, {routeId});
    const params = {screen: SCREENS.routeDetailScreen, params: {routeId}, initial: false};
    setRedirectTo({name: NAVIGATORS.routes, params});
    navigate(SCREENS.onboarding, {destinationRouteName: SCREENS.routeDetailScreen});
  });
}
