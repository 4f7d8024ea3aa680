import {useBoundDispatch, useSelector} from '@/core/store/hooks';
import {fetchDirections, getState, setQueryPolygons, setWaypoints} from '../routeplannerSlice';

/** The trip that is being planned: its ends, the way between them, and what lies along it. */
export const useRouteplanner = () => ({
  ...useSelector(getState),
  doFetchDirections: useBoundDispatch(fetchDirections),
  doSetWaypoints: useBoundDispatch(setWaypoints),
  setQueryPolygons: useBoundDispatch(setQueryPolygons),
});
