import {useEffect} from 'react';
import {useSelector} from '@/core/store/hooks';
import {useRequestIfMissing} from '@/core/store/useRequestIfMissing';
import {useSetCurrentPolylines} from '@/map/routeMapSlice';
import {fetchPolylinesByRouteId, getPolylinesByRouteId, type RouteId} from '../routesSlice';

/** The lines of a route's days: [lines, isLoading, error]. */
export function usePolylinesByRouteId(routeId: RouteId) {
  const lines = useSelector((state) => getPolylinesByRouteId(state, {id: routeId}), [routeId]);
  return useRequestIfMissing(lines, {
    isMissing: !lines,
    request: () => fetchPolylinesByRouteId(routeId),
    dependencies: [routeId],
  });
}

/**
 * @unused so far: screens pass the lines to their map. Stores a route's lines in `routeMapSlice`.
 * With `dayId`, only that day's line, until its screen closes.
 */
export function usePolylineByRoute(routeId: RouteId, dayId?: number) {
  const [lines] = usePolylinesByRouteId(routeId);
  const setCurrentPolylines = useSetCurrentPolylines();
  useEffect(() => {
    const all = lines?.map(({polyline}) => polyline) ?? [];
    if (dayId === undefined) {
      setCurrentPolylines(all);
      return () => void setCurrentPolylines([]);
    }
    const ofDay = lines?.filter(({id}) => id === dayId).map(({polyline}) => polyline) ?? [];
    setCurrentPolylines(ofDay);
    return () => void setCurrentPolylines(all);
  }, [lines, dayId, setCurrentPolylines]);
}
