import {useBoundDispatch, useSelector} from '@/core/store/hooks';
import {fetchDirections, getState, setQueryPolygons, setWaypoints} from '../routeplannerSlice';

/** The planned trip: its start and end, the driving route, and the area along it. */
export const useRouteplanner = () => ({
  ...useSelector(getState),
  doFetchDirections: useBoundDispatch(fetchDirections),
  doSetWaypoints: useBoundDispatch(setWaypoints),
  setQueryPolygons: useBoundDispatch(setQueryPolygons),
});
