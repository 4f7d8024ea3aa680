import type {Route} from '@/api/directions/types.gen';
import {
  createActionDomain,
  createResolvableActionsDomain,
  type ActionOf,
} from '@/core/store/actions';
import {createDraftReducer, getSlice} from '@/core/store/draftReducer';
import type {Corridor} from '@/map/drawPolygon';

export type WaypointKey = 'start' | 'end';

/** One end of a trip. A search result may come without its place. */
export type Waypoint = {title: string; lat: number | ''; long: number | ''};

export type QueryPolygons = NonNullable<Corridor['queryCoordinates']>;

export type RouteplannerState = {
  waypoints: {readonly [Key in WaypointKey]?: Waypoint};
  /** The best one first. */
  routes: readonly Route[];
  /** What lies along the first route, piece by piece. Empty as long as there is no way. */
  queryPolygons: QueryPolygons;
};

const createRequest = createResolvableActionsDomain('routeplanner');

export const [fetchDirections, fetchDirectionsSuccess] = createRequest('fetchDirections', {
  init: () => ({}),
  resolve: (routes: readonly Route[]) => ({routes}),
  reject: (error: unknown) => ({error}),
});

export const [setWaypoints, setWaypointsSuccess] = createRequest('setWaypoints', {
  init: (key: WaypointKey, waypoints: Waypoint) => ({key, waypoints}),
  resolve: (key: WaypointKey, waypoints: Waypoint) => ({key, waypoints}),
  reject: (error: unknown) => ({error}),
});

export const setQueryPolygons = createActionDomain('routeplanner')(
  'setQueryPolygons',
  (polygons: QueryPolygons) => ({polygons}),
);

/** A trip stays the same in every language. */
export const reducer = createDraftReducer<RouteplannerState>(
  'routeplanner',
  {
    [String(fetchDirectionsSuccess)]: (
      state,
      {routes}: ActionOf<typeof fetchDirectionsSuccess>,
    ) => ({...state, routes}),
    [String(setWaypointsSuccess)]: (
      state,
      {key, waypoints}: ActionOf<typeof setWaypointsSuccess>,
    ) => ({...state, waypoints: {...state.waypoints, [key]: waypoints}}),
    [String(setQueryPolygons)]: (
      state,
      {polygons: queryPolygons}: ActionOf<typeof setQueryPolygons>,
    ) =>
      // The length of the last trip would stay under the title of the next one.
      queryPolygons.length ? {...state, queryPolygons} : {...state, queryPolygons, routes: []},
  },
  {waypoints: {}, routes: [], queryPolygons: []},
);

export const getState = getSlice(reducer);
