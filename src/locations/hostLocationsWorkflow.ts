import {isAxiosError} from 'axios';
import {put, select} from 'typed-redux-saga';
import type {
  EmbeddedMediaErrorResponse,
  LocationResponse,
  MediaResponse,
  NewEmbeddedMediaRequest,
  TranslateResponse,
  TranslationRequest,
} from '@/api/apiV2/types.gen';
import {request} from '@/api/requestV2';
import {getRequestContext, throwIfUserChanged} from '@/core/requestContext';
import type {ActionOf} from '@/core/store/actions';
import {takeEveryRequest} from '@/core/store/workflows';
import {
  addEmbeddedMediaToLocation,
  fetchMyLocations,
  fetchTranslations,
  updatePoiById,
} from './hostLocations';
import {LocalizedError} from './LocalizedError';
import {poisV2} from './poisV2';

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

const withAuthentication = true;

function* onUpdatePoiById({id, poiId, data, resolve}: ActionOf<typeof updatePoiById>) {
  const requestContext = yield* select(getRequestContext);
  const response = yield* request<LocationResponse>('PATCH', `/v1/location/${id}`, {
    data,
    withAuthentication,
    lang: requestContext.locale,
  });
  yield* throwIfUserChanged(requestContext);
  yield* put(poisV2.fetchMultipleByIdsSuccess([poiId], [response.data], requestContext.locale));
  yield* put(resolve(id, poiId, response.data));
}

function* onFetchMyLocations({userId, resolve}: ActionOf<typeof fetchMyLocations>) {
  const requestContext = yield* select(getRequestContext);
  const {data} = yield* request<LocationResponse[]>('GET', '/v1/my-locations', {
    withAuthentication,
    lang: requestContext.locale,
  });
  yield* throwIfUserChanged(requestContext);
  yield* put(resolve(userId, data, requestContext.locale));
}

function* onFetchTranslations({
  source: sourceText,
  languageCode: sourceLanguage,
  targetLanguages,
  resolve,
}: ActionOf<typeof fetchTranslations>) {
  const {data} = yield* request<TranslateResponse>('POST', '/v1/translate', {
    data: {
      sourceLanguage,
      sourceText,
      targetLanguages: [...targetLanguages],
    } satisfies TranslationRequest,
    withAuthentication,
  });
  yield* put(resolve(data));
}

function* onAddEmbeddedMediaToLocation({
  id,
  mediaDisplayType,
  url,
  mediaType: type,
  resolve,
}: ActionOf<typeof addEmbeddedMediaToLocation>) {
  const {data} = yield* request<MediaResponse>('POST', `/v1/location/${id}/add-embedded-media`, {
    data: {mediaDisplayType, url, type} satisfies NewEmbeddedMediaRequest,
    withAuthentication,
  });
  yield* put(resolve(data));
}

const getErrorKey = (error: unknown) =>
  (isAxiosError<EmbeddedMediaErrorResponse>(error) && error.response?.data?.messages?.[0]) ||
  'error.general';
