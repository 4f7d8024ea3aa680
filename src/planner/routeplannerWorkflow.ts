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

/** Finds the way between the two ends of a trip. Another trip makes the answer for the last one void. */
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
    // Long ways take a moment to read, and another one here: between them the page can move.
    yield* delay(FRAME);
    yield* put(setQueryPolygons(drawCorridor(routes[0])));
    // Of what is frozen the store doesn't look at each of thousands of places.
    routes.forEach((route) => Object.freeze(route));
    yield* put(resolve(routes));
  } catch (error) {
    log.error('Failed to fetch directions', error);
    yield* put(reject(error));
  }
}

/** Positions stay between the traveller and the service. */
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
