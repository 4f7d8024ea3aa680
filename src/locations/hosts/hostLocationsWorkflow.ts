import {call, put, select} from 'typed-redux-saga';
import {
  getV1MyLocations,
  patchV1LocationBySitecode,
  postV1LocationByIdAddEmbeddedMedia,
  postV1Translate,
} from '@/api/apiV2';
import type {EmbeddedMediaErrorResponse} from '@/api/apiV2/types.gen';
import {ServiceError, unwrapResponse} from '@/api/unwrapResponse';
import {getLocale} from '@/core/configs/configsSlice';
import {BaseError} from '@/core/errors';
import {getRequestContext, throwIfUserChanged} from '@/core/requestContext';
import type {ActionOf} from '@/core/store/actions';
import {takeEveryRequest} from '@/core/store/workflows';
import {
  addEmbeddedMediaToLocation,
  fetchMyLocations,
  fetchTranslations,
  updatePoiById,
} from './hostLocations';
import {poisV2} from '../records/poisV2';

/** @unused so far: see `hostLocations.ts`. */
export function* hostLocationsWorkflow() {
  yield* takeEveryRequest(updatePoiById, onUpdatePoiById, ({id, poiId, reject}, error) =>
    reject(id, poiId, error),
  );
  yield* takeEveryRequest(fetchMyLocations, onFetchMyLocations, ({userId, reject}, error) =>
    reject(userId, error),
  );
  yield* takeEveryRequest(fetchTranslations, onFetchTranslations);
  yield* takeEveryRequest(
    addEmbeddedMediaToLocation,
    onAddEmbeddedMediaToLocation,
    ({reject}, error) => reject(new LocalizedError({error, errorKey: getErrorKey(error)})),
  );
}

function* onUpdatePoiById({id, poiId, data: body, resolve}: ActionOf<typeof updatePoiById>) {
  const requestContext = yield* select(getRequestContext);
  const headers = {'Accept-Language': requestContext.locale};
  const path = {sitecode: id};
  const location = yield* call(() =>
    unwrapResponse(patchV1LocationBySitecode({path, body, headers})),
  );
  yield* throwIfUserChanged(requestContext);
  yield* put(poisV2.fetchMultipleByIdsSuccess([poiId], [location], requestContext.locale));
  yield* put(resolve(id, poiId, location));
}

function* onFetchMyLocations({userId, resolve}: ActionOf<typeof fetchMyLocations>) {
  const requestContext = yield* select(getRequestContext);
  const headers = {'Accept-Language': requestContext.locale};
  const locations = yield* call(() => unwrapResponse(getV1MyLocations({headers})));
  yield* throwIfUserChanged(requestContext);
  yield* put(resolve(userId, locations, requestContext.locale));
}

function* onFetchTranslations({
  source: sourceText,
  languageCode: sourceLanguage,
  targetLanguages,
  resolve,
}: ActionOf<typeof fetchTranslations>) {
  const headers = {'Accept-Language': yield* select(getLocale)};
  const body = {sourceLanguage, sourceText, targetLanguages: [...targetLanguages]};
  yield* put(resolve(yield* call(() => unwrapResponse(postV1Translate({body, headers})))));
}

function* onAddEmbeddedMediaToLocation({
  id,
  mediaDisplayType,
  url,
  mediaType: type,
  resolve,
}: ActionOf<typeof addEmbeddedMediaToLocation>) {
  const headers = {'Accept-Language': yield* select(getLocale)};
  const options = {path: {id}, body: {mediaDisplayType, url, type}, headers};
  const media = yield* call(() => unwrapResponse(postV1LocationByIdAddEmbeddedMedia(options)));
  yield* put(resolve(media));
}

/** `errorKey` is a message id: the one that the service sent, or a general one. */
class LocalizedError extends BaseError {
  protected static kind = 'LocalizedError';
}

const getErrorKey = (error: unknown) =>
  (error instanceof ServiceError &&
    (error.body as EmbeddedMediaErrorResponse | undefined)?.messages?.[0]) ||
  'error.general';
