import type {
  CamperRoute,
  CamperRouteDetailsResponse,
  CamperRoutePolyline,
} from '@/api/apiV1/types.gen';
import type {Locale} from '@/core/configs/configsSlice';
import {createActions, createResolvableActionsDomain, type ActionOf} from '@/core/store/actions';
import {createDraftReducer, getSlice, type RootState} from '@/core/store/draftReducer';

/** A string if it comes from a link. */
export type RouteId = number | string;

type Details = {details: CamperRouteDetailsResponse | null};

/** A route in the catalogue. `order` is its position there, starting at 1. */
export type ListedRoute = CamperRoute & Details & {order: number};

/** Has only `details` if they were loaded before the catalogue. */
export type StoredRoute = Partial<ListedRoute> & Details;

type RoutesState = {
  /** The language of the catalogue. */
  locale: Locale;
  routes?: readonly ListedRoute[];
  /** Also contains routes that are no longer in the catalogue. */
  routesMap?: Record<RouteId, StoredRoute>;
  /** The lines of a route's days. */
  polylines: Record<RouteId, readonly CamperRoutePolyline[]>;
};

const createRequest = createResolvableActionsDomain('routes');
const reject = (error: unknown) => ({error});

export const [fetchRoutes, fetchRoutesSuccess, fetchRoutesFail] = createRequest('fetchRoutes', {
  init: () => ({}),
  resolve: (routes: readonly ListedRoute[]) => ({
    routes,
    routesMap: Object.fromEntries(routes.map((route) => [route.id, route])),
  }),
  reject,
});
export const [fetchRouteById, fetchRouteByIdSuccess, fetchRouteByIdFail] = createRequest(
  'fetchRouteById',
  {
    init: (id: RouteId) => ({id}),
    resolve: (id: RouteId, route: CamperRouteDetailsResponse) => ({id, route}),
    reject,
  },
);
export const [
  fetchPolylinesByRouteId,
  fetchPolylinesByRouteIdSuccess,
  fetchPolylinesByRouteIdFail,
] = createRequest('fetchPolylinesByRouteId', {
  init: (id: RouteId) => ({id}),
  resolve: (id: RouteId, polylines: readonly CamperRoutePolyline[]) => ({id, polylines}),
  reject,
});
export const {initializeSuccess} = createActions('routes', {
  initializeSuccess: (locale: Locale) => ({locale}),
});

/** One state for all languages: loaded details aren't fetched again after a change of language. */
export const reducer = createDraftReducer<RoutesState>(
  'routes',
  {
    [String(initializeSuccess)]: (draft, {locale}: ActionOf<typeof initializeSuccess>) => {
      draft.locale = locale;
    },
    [String(fetchRoutesSuccess)]: (
      draft,
      {routes, routesMap}: ActionOf<typeof fetchRoutesSuccess>,
    ) => {
      draft.routes = [...routes];
      draft.routesMap ??= {};
      for (const [id, route] of Object.entries(routesMap)) {
        draft.routesMap[id] = {...route, details: draft.routesMap[id]?.details ?? null};
      }
    },
    [String(fetchRouteByIdSuccess)]: (
      draft,
      {id, route}: ActionOf<typeof fetchRouteByIdSuccess>,
    ) => {
      draft.routesMap ??= {};
      draft.routesMap[id] = {...draft.routesMap[id], details: route};
    },
    [String(fetchPolylinesByRouteIdSuccess)]: (
      draft,
      {id, polylines}: ActionOf<typeof fetchPolylinesByRouteIdSuccess>,
    ) => {
      draft.polylines[id] = [...polylines];
    },
  },
  {locale: 'nl', polylines: {}},
);

const getState = getSlice(reducer);

/** Ids can come from links. An id such as "constructor" would find a property of every object. */
export const isRouteId = (id?: RouteId) => /^\d+$/.test(String(id));

type Props = {id?: RouteId};

export const getLocale = (state: RootState) => getState(state).locale;
export const getRoutes = (state: RootState) => getState(state).routes;
export const getRouteById = (state: RootState, {id = ''}: Props): StoredRoute | undefined =>
  isRouteId(id) ? getState(state).routesMap?.[id] : undefined;
export const getRouteDetailsById = (state: RootState, props: Props) =>
  getRouteById(state, props)?.details ?? undefined;
export const getPolylinesByRouteId = (state: RootState, {id = ''}: Props) =>
  isRouteId(id) ? getState(state).polylines[id] : undefined;
