import type {createStore} from '@/app/store';
import {
  fetchDirections,
  getState,
  setQueryPolygons,
  setWaypoints,
} from '@/planner/routeplannerSlice';
import {measureWork} from './measureWork';

/** Time from the directions service's response until the store has the search area of the route. */
export const findCorridor = async ({store}: ReturnType<typeof createStore>) => {
  await store.dispatch(setWaypoints('start', {title: 'Start', lat: 52, long: 5}));
  await store.dispatch(setWaypoints('end', {title: 'End', lat: 40, long: 9}));
  store.dispatch(setQueryPolygons([]));
  performance.clearResourceTimings();
  let readyAt = 0;
  const stop = store.subscribe(() => {
    if (getState(store.getState()).queryPolygons.length) readyAt ||= performance.now();
  });
  const {pause} = await measureWork(() => store.dispatch(fetchDirections()));
  stop();
  const response = performance.getEntriesByType('resource').find(({name}) => /driving/.test(name));
  const {responseEnd} = response as PerformanceResourceTiming;
  return {time: readyAt - responseEnd, pause};
};
