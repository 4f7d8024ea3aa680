import {call, put, putResolve, select, takeLatest, takeLeading} from 'typed-redux-saga';
import type {
  CamperRouteDetailsResponse,
  CamperRoutePolyline,
  CamperRoutesListResponse,
} from '@/api/apiV1/types.gen';
import {request} from '@/api/requestV1';
import {loginSuccess, refreshTokenSuccess} from '@/core/auth';
import {getLocale as getAppLocale, updateConfigsSuccess} from '@/core/configs/configsSlice';
import {log} from '@/core/log';
import {errorOf, type Action, type ActionOf} from '@/core/store/actions';
import {takeEveryRequest} from '@/core/store/workflows';
import {UnknownRouteError} from './data/isUnavailableRoute';
import {
  fetchPolylinesByRouteId,
  fetchRouteById,
  fetchRoutes,
  getLocale,
  initializeSuccess,
  isRouteId,
  type RouteId,
} from './routesSlice';

/**
 * Loads camper routes on request. Fetches the catalogue again after a change of user or language.
 */
export function* routesWorkflow() {
  yield* takeEveryRequest(fetchRoutes, withRejection(onFetchRoutes));
  yield* takeEveryRequest(fetchRouteById, withRejection(onFetchRouteById));
  yield* takeEveryRequest(fetchPolylinesByRouteId, withRejection(onFetchRoutePolylinesById));
  // A login sends several of these actions at once, and one request is enough.
  yield* takeLeading([String(loginSuccess), String(refreshTokenSuccess)], onResetRoutes);
  yield* takeLatest(String(updateConfigsSuccess), onUpdateConfigsSuccess);
}

/** Rejects the request if the handler throws. The caller logs the error, if it matters. */
const withRejection = <Request extends {reject: (error: unknown) => Action}>(
  handle: (request: Request) => Generator,
) =>
  function* (request: Request) {
    try {
      yield* call(handle, request);
    } catch (error) {
      yield* put(request.reject(error));
    }
  };

function* onFetchRoutes({resolve}: ActionOf<typeof fetchRoutes>) {
  let locale;
  let items;
  do {
    locale = yield* select(getAppLocale);
    const url = '/api/v1/routes';
    const {data} = yield* request<CamperRoutesListResponse>('GET', url, inRouteLocale);
    items = data.items;
    // Otherwise, a late response would bring back the previous language.
  } while (locale !== (yield* select(getAppLocale)));
  yield* put(resolve(items.map((route, index) => ({...route, order: index + 1, details: null}))));
}

function* onFetchRouteById({id, resolve}: ActionOf<typeof fetchRouteById>) {
  const {data} = yield* request<CamperRouteDetailsResponse>('GET', toPath(id), forUser);
  yield* put(resolve(id, data));
}

function* onFetchRoutePolylinesById({id, resolve}: ActionOf<typeof fetchPolylinesByRouteId>) {
  const url = `${toPath(id)}/polylines`;
  const {data} = yield* request<CamperRoutePolyline[]>('GET', url, forUser);
  yield* put(resolve(id, data));
}

const inRouteLocale = {overrideLocaleForRoutes: true};
const forUser = {...inRouteLocale, withAuthentication: true};

/** The id can come from a link, which must not send the user's token to another URL. */
const toPath = (id: RouteId) => {
  if (!isRouteId(id)) throw new UnknownRouteError();
  return `/api/v1/routes/${id}`;
};

function* onResetRoutes() {
  try {
    yield* putResolve(fetchRoutes());
  } catch (failure) {
    log.warn('@domain/routes/onResetRoutes', (errorOf(failure) as Error).message);
  }
}

function* onUpdateConfigsSuccess() {
  const locale = yield* select(getAppLocale);
  if (locale === (yield* select(getLocale))) return;
  try {
    yield* putResolve(fetchRoutes());
  } catch {
    // The catalogue stays in the previous language until `useRoutes` requests it again.
  }
  yield* put(initializeSuccess(locale));
}
