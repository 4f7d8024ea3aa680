import {useEffect} from 'react';
import {useNavigation} from '@react-navigation/native';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {SCREENS} from '@/core/screens';
import {useIntl} from '@/i18n/IntlProvider';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useLogEventOnRender} from '@/services/analytics/useLogEventOnRender';
import {toast} from '@/ui/toast';
import {isUnavailableRoute} from '../data/isUnavailableRoute';
import {useRouteById, useRouteDetailsById} from '../data/useRouteById';
import type {RouteId} from '../routesSlice';

/**
 * The details of a route. If the route isn't available, tells the traveller so and returns to the
 * list of routes. `retry` is only given after other errors.
 */
export function useAvailableRoute(routeId: RouteId) {
  const [details, isLoading, error, retry] = useRouteDetailsById(routeId);
  const [listed] = useRouteById(routeId);
  useLogEventOnRender({eventName: ANALYTICS_EVENT.CAMPERROUTE_DETAILVIEW, eventData: {routeId}}, [
    listed,
  ]);
  const returnToRoutes = useReturnToRoutes();
  const isMissing = !details && !isLoading;
  const canRetry = isMissing && !!error && !isUnavailableRoute(error);
  useEffect(() => {
    if (isMissing && !canRetry) returnToRoutes();
  }, [isMissing, canRetry, returnToRoutes]);
  return {route: details, retry: canRetry ? retry : undefined};
}

function useReturnToRoutes() {
  const navigation = useNavigation<{popTo(name: string): void}>();
  const {formatMessage} = useIntl();
  return useStableCallback(() => {
    toast.show({type: 'error', text1: formatMessage('error.notAvailable'), autoHide: false});
    navigation.popTo(SCREENS.routes);
  });
}
