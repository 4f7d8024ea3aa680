import type {Route} from '@/api/directions/types.gen';
import {reset} from '@/core/appActions';
import {
  createActionDomain,
  createResolvableActionsDomain,
  type ActionOf,
} from '@/core/store/actions';
import {createDraftReducer, getSlice} from '@/core/store/draftReducer';
import type {Corridor} from '@/map/drawPolygon';

export type WaypointKey = 'start' | 'end';

/** The start or end of a trip. Its position is empty if the search result has none. */
export type Waypoint = {title: string; lat: number | ''; long: number | ''};

export type QueryPolygons = NonNullable<Corridor['queryCoordinates']>;

export type RouteplannerState = {
  waypoints: {readonly [Key in WaypointKey]?: Waypoint};
  /** The best one first. */
  routes: readonly Route[];
  /** The area along the first route, as a polygon for each piece. Empty while there is no route. */
  queryPolygons: QueryPolygons;
};

const createRequest = createResolvableActionsDomain('routeplanner');

/** `fetchDirections` fails with this error if no road connects the start and the end. */
export const NO_ROUTE = 'No route found:';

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

const initialState: RouteplannerState = {waypoints: {}, routes: [], queryPolygons: []};

/** One state for all languages, so that a trip stays after a change of language. */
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
      // Also clears `routes`, or the header would show the length of the last trip for the new one.
      queryPolygons.length ? {...state, queryPolygons} : {...state, queryPolygons, routes: []},
    [String(reset)]: () => initialState,
  },
  initialState,
);

export const getState = getSlice(reducer);
