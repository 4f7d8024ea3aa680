import {useEffect} from 'react';
import {useNavigation} from '@react-navigation/native';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {SCREENS} from '@/core/screens';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useLogEventOnRender} from '@/services/analytics/useLogEventOnRender';
import {toast} from '@/ui/toast';
import {isUnknownRoute} from '../data/isUnknownRoute';
import {useRouteById, useRouteDetailsById} from '../data/useRouteById';
import type {RouteId} from '../routesSlice';

/** The details of a route. If they can't be loaded, shows why and returns to the list of routes. */
export function useAvailableRoute(routeId: RouteId) {
  const [details, isLoading, error] = useRouteDetailsById(routeId);
  const [listed] = useRouteById(routeId);
  useLogEventOnRender({eventName: ANALYTICS_EVENT.CAMPERROUTE_DETAILVIEW, eventData: {routeId}}, [
    listed,
  ]);
  const returnToRoutes = useReturnToRoutes();
  const isMissing = !details && !isLoading;
  useEffect(() => {
    if (isMissing) returnToRoutes(error);
  }, [isMissing, error, returnToRoutes]);
  return details;
}

function useReturnToRoutes() {
  const navigation = useNavigation<{popTo(name: string): void}>();
  return useStableCallback((error: unknown) => {
    const message = !error || isUnknownRoute(error) ? 'error.notAvailable' : 'error.general';
    toast.show({type: 'TarvioToastType', text1: message, autoHide: false});
    navigation.popTo(SCREENS.routes);
  });
}
