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
    const {code, message, routes = []} = yield* call(askForWay, waypoints);
    if (code !== 'Ok') {
      const problem = code === 'NoRoute' ? 'No route found:' : 'Could not get route:';
      log.error(problem, message);
      yield* put(reject(problem));
      return;
    }
    // Parsing a long route blocks the app for a moment, and so does `drawCorridor`. A pause between
    // them lets the page update.
    yield* delay(FRAME);
    yield* put(setQueryPolygons(drawCorridor(routes[0])));
    // The store skips frozen objects. Otherwise it would check thousands of coordinates.
    routes.forEach((route) => Object.freeze(route));
    yield* put(resolve(routes));
  } catch (error) {
    log.error('Failed to fetch directions', error);
    yield* put(reject(error));
  }
}

/** `publicName` keeps the positions out of logs and measurements. */
async function askForWay({start, end}: RouteplannerState['waypoints']) {
  if (!start || !end) throw new Error('A trip needs a start and an end');
  const ends = [start, end].map(({lat, long}) => `${long},${lat}`).join(';');
  const {data} = await apiHttpClient.get<DirectionsResponse>(`driving/${ends}`, {
    baseURL: get('MAPBOX_DIRECTIONS_BASE_URL'),
    publicName: 'driving',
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
const FRAME = 16;

/** In kilometres. */
const PIECE = 15;
const WIDTH_TO_EACH_SIDE = 4;

const drawCorridor = (route: Route | undefined) => {
  try {
    return drawPolygon(route?.geometry, PIECE, WIDTH_TO_EACH_SIDE).queryCoordinates ?? [];
  } catch (error) {
    log.error('Failed to draw lines', error);
    return [];
  }
};
