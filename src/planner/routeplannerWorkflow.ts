import {call, delay, put, select} from 'typed-redux-saga';
import {apiHttpClient} from '@/api/apiHttpClient';
import type {DirectionsResponse, Route} from '@/api/directions/types.gen';
import {get} from '@/core/configRegistry';
import {log} from '@/core/log';
import {takeEveryRequest, takeLatestRequest} from '@/core/store/workflows';
import {drawPolygon} from '@/map/drawPolygon';
import {
  fetchDirections,
  getState,
  NO_ROUTE,
  setQueryPolygons,
  setWaypoints,
  type RouteplannerState,
} from './routeplannerSlice';

/** Fetches the driving route of a trip. A newer request cancels the last one. */
export function* routeplannerWorkflow() {
  yield* takeEveryRequest(setWaypoints, function* ({key, waypoints, resolve}) {
    yield* put(resolve(key, waypoints));
  });
  yield* takeLatestRequest(fetchDirections, onFetchDirections);
}

function* onFetchDirections({resolve, reject}: ReturnType<typeof fetchDirections>) {
  try {
    const {waypoints} = yield* select(getState);
    const {code, message, routes = []} = yield* call(requestDirections, waypoints);
    if (code !== 'Ok') {
      const problem = code === 'NoRoute' ? NO_ROUTE : 'Could not get route:';
      log.error(problem, message);
      yield* put(reject(problem));
      return;
    }
    // Parsing a long route blocks the app for a moment, and so does `drawCorridor`. A pause between
    // them lets the page update.
    yield* delay(FRAME_MS);
    yield* put(setQueryPolygons(drawCorridor(routes[0])));
    // The store skips frozen objects. Otherwise it would check thousands of coordinates.
    routes.forEach((route) => Object.freeze(route));
    yield* put(resolve(routes));
  } catch (error) {
    log.error('Failed to fetch directions', error);
    yield* put(reject(error));
  }
}

/** `nameForLogs` keeps the positions out of logs and measurements. */
async function requestDirections({start, end}: RouteplannerState['waypoints']) {
  if (!start || !end) throw new Error('A trip needs a start and an end');
  const ends = [start, end].map(({lat, long}) => `${long},${lat}`).join(';');
  const {data} = await apiHttpClient.get<DirectionsResponse>(`driving/${ends}`, {
    baseURL: get('MAPBOX_DIRECTIONS_BASE_URL'),
    nameForLogs: 'driving',
    params: {
      waypoints_per_route: true,
      geometries: 'geojson',
      overview: 'full',
      access_token: get('MAPBOX_ACCESS_TOKEN'),
    },
  });
  return data;
}

/** In milliseconds. */
const FRAME_MS = 16;

/** In kilometres. */
const PIECE_LENGTH_KM = 15;
const CORRIDOR_HALF_WIDTH_KM = 4;

const drawCorridor = (route: Route | undefined) => {
  try {
    return (
      drawPolygon(route?.geometry, PIECE_LENGTH_KM, CORRIDOR_HALF_WIDTH_KM).queryCoordinates ?? []
    );
  } catch (error) {
    log.error('Failed to draw lines', error);
    return [];
  }
};
