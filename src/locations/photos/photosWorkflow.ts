// No screen uses this file yet: see `photos.ts`.

import {put, select, takeEvery, type SagaGenerator} from 'typed-redux-saga';
import type {PhotoPage} from '@/api/apiV1/types.gen';
import {request} from '@/api/requestV1';
import {UPLOAD_TIMEOUT_MS} from '@/api/timeouts';
import {NetworkError} from '@/core/errors';
import {updateNetworkMode} from '@/core/network/networkSlice';
import type {ActionOf} from '@/core/store/actions';
import type {Photo} from './media';
import {loadPage, type FetchedPage, type PageQuery} from '../paging/loadPage';
import type {Entity} from '../paging/pages';
import {
  fetchByCompanyId,
  fetchByPoiId,
  photoPages,
  postByEntityId,
  postByPoiId,
  reset,
} from './photos';
import {prependOwnerPhotos, toOwnerPhotos} from './ownerPhotos';
import {getPoiById} from '../records/poisV2';

/** Travellers' photos come from API v1. The host's photos, from API v2, are put before them. */
export function* photosWorkflow() {
  yield* takeEvery(String(fetchByPoiId), function* (query: ActionOf<typeof fetchByPoiId>) {
    yield* loadPage(query, photoPages, fetchPhotosByPoiId, 'could not fetch photos by poi id');
  });
  yield* takeEvery(String(fetchByCompanyId), function* (query: ActionOf<typeof fetchByCompanyId>) {
    const technicalDescription = 'could not fetch photos by company id';
    yield* loadPage(query, photoPages, fetchPhotosByCompanyId, technicalDescription);
  });
  yield* takeEvery(String(postByPoiId), onPostByPoiId);
  yield* takeEvery(String(postByEntityId), onPostByEntityId);
  yield* takeEvery(String(updateNetworkMode), function* () {
    yield* put(reset());
  });
}

/** The service has no paging here: it always returns the first photos of a site. */
function* fetchPhotosByPoiId({id, pageIndex}: PageQuery): SagaGenerator<FetchedPage<Photo>> {
  const ownerPhotos = toOwnerPhotos((yield* select(getPoiById, {id}))?.media);
  try {
    const {data} = yield* request<PhotoPage>('GET', `/api/v1/pois/${id}/photos`, {
      withAuthentication: true,
      withLocale: false,
    });
    return {
      ...data,
      totalItems: data.totalItems + ownerPhotos.length,
      items: prependOwnerPhotos(ownerPhotos, data),
    };
  } catch (error) {
    if (!ownerPhotos.length || pageIndex > 1) throw error;
    return {totalItems: ownerPhotos.length, items: ownerPhotos};
  }
}

function* fetchPhotosByCompanyId({
  id,
  itemsPerPage,
  pageIndex,
  sortBy,
  sortOrder,
}: PageQuery): SagaGenerator<FetchedPage<Photo>> {
  const {data} = yield* request<PhotoPage>('GET', `/api/v1/companies/${id}/photos`, {
    params: {itemsPerPage, pageIndex, sortBy, sortOrder},
    withAuthentication: true,
    withLocale: false,
  });
  return data;
}

function* onPostByPoiId({poiId, photoPath, resolve, reject}: ActionOf<typeof postByPoiId>) {
  try {
    yield* put(resolve(poiId, yield* postPhoto('pois', poiId, photoPath)));
  } catch (error) {
    yield* put(reject(poiId, toPostError(error)));
  }
}

function* onPostByEntityId({
  id,
  entity,
  photoPath,
  resolve,
  reject,
}: ActionOf<typeof postByEntityId>) {
  try {
    const photo = yield* postPhoto(entity, id, photoPath);
    yield* put(resolve(photo.id, entity, photo));
  } catch (error) {
    yield* put(reject(id, toPostError(error)));
  }
}

function* postPhoto(entity: Entity, id: number, content: string) {
  const {data} = yield* request<Photo & {id: string}>('POST', `/api/v1/${entity}/${id}/photos`, {
    data: {content},
    withAuthentication: true,
    timeout: UPLOAD_TIMEOUT_MS,
  });
  return data;
}

const toPostError = (error: unknown) =>
  new NetworkError({error, technicalDescription: 'could not post photo'});
