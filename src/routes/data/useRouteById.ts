import {useSelector} from '@/core/store/hooks';
import {useHasIdToken} from '@/core/useAuth';
import {
  fetchRouteById,
  fetchRoutes,
  getRouteById,
  getRouteDetailsById,
  type RouteId,
} from '../routesSlice';
import {useFetchedOnce} from './useFetchedOnce';

/** The route as the catalogue has it: [route, isLoading, error]. */
export function useRouteById(routeId?: RouteId) {
  const canFetch = useHasIdToken() && routeId !== undefined;
  const route = useSelector((state) => getRouteById(state, {id: routeId}), [routeId]);
  return useFetchedOnce(route, fetchRoutes, {canFetch, tag: 'Error in useRouteById:'});
}

/** The route with its days and sights: [details, isLoading, error]. */
export function useRouteDetailsById(routeId?: RouteId) {
  const canFetch = useHasIdToken() && routeId !== undefined;
  const details = useSelector((state) => getRouteDetailsById(state, {id: routeId}), [routeId]);
  return useFetchedOnce(details, () => fetchRouteById(routeId!), {
    canFetch,
    tag: 'Error in useRouteDetailsById:',
  });
}
