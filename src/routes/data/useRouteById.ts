import {useEffect} from 'react';
import {log} from '@/core/log';
import type {Action, RequestAction} from '@/core/store/actions';
import {useSelector} from '@/core/store/hooks';
import {useRequestIfMissing} from '@/core/store/useRequestIfMissing';
import {useHasIdToken} from '@/core/useAuth';
import {
  fetchRouteById,
  fetchRoutes,
  getRouteById,
  getRouteDetailsById,
  type RouteId,
} from '../routesSlice';

/** The route as the catalogue has it: [route, isLoading, error]. */
export function useRouteById(routeId?: RouteId) {
  const route = useSelector((state) => getRouteById(state, {id: routeId}), [routeId]);
  return useRequestForRoute('useRouteById', routeId, route, fetchRoutes);
}

/** The route with its days and sights: [details, isLoading, error, retry]. */
export function useRouteDetailsById(routeId?: RouteId) {
  const details = useSelector((state) => getRouteDetailsById(state, {id: routeId}), [routeId]);
  return useRequestForRoute('useRouteDetailsById', routeId, details, () =>
    fetchRouteById(routeId!),
  );
}

/** Requests `value` if it is missing, as soon as there is a token. Logs errors under `hookName`. */
function useRequestForRoute<Value>(
  hookName: string,
  routeId: RouteId | undefined,
  value: Value | undefined,
  request: () => Action & RequestAction<unknown>,
) {
  const canRequest = useHasIdToken() && routeId !== undefined;
  const [, isLoading, error, retry] = useRequestIfMissing(value, {
    isMissing: !value,
    shouldRequest: !value && canRequest,
    request,
    dependencies: [routeId],
  });
  useEffect(() => {
    if (error) log.error(`Error in ${hookName}:`, error);
  }, [hookName, error]);
  return [value, isLoading, error, retry] as const;
}
