import {call, put, select, takeEvery, type SagaGenerator} from 'typed-redux-saga';
import type {Review, ReviewPage} from '@/api/apiV1/types.gen';
import {request} from '@/api/requestV1';
import {NetworkError} from '@/core/errors';
import {getRequestContext, throwIfUserChanged, type RequestContext} from '@/core/requestContext';
import {waitForNetworkMode} from '@/core/network/waitForNetworkMode';
import {NetworkMode, updateNetworkMode} from '@/core/network/networkSlice';
import type {ActionOf} from '@/core/store/actions';
import {getPoiById} from '@/offline/getPoiById';
import {loadPage, type FetchedPage, type PageQuery} from '../paging/loadPage';
import {
  fetchByEntityId,
  fetchById,
  getReviewById,
  postByEntityId,
  postByPoiId,
  reset,
  reviewPages,
} from './reviews';
import {postReview} from './postReview';
import {toPostError} from './toPostError';

/** Reviews come from API v1, or from the site's record on the phone. New ones go to API v2. */
export function* reviewsWorkflow() {
  yield* takeEvery(String(fetchById), onFetchById);
  yield* takeEvery(String(fetchByEntityId), function* (query: ActionOf<typeof fetchByEntityId>) {
    const technicalDescription = `could not fetch ${query.entity} by id`;
    yield* loadPage(query, reviewPages, fetchPage, technicalDescription);
  });
  yield* takeEvery([String(postByPoiId), String(postByEntityId)], onPostByEntityId);
  yield* takeEvery(String(updateNetworkMode), function* () {
    yield* put(reset());
  });
}

function* fetchPage(
  query: PageQuery,
  requestContext: RequestContext,
): SagaGenerator<FetchedPage<Review>> {
  const isOnline = (yield* waitForNetworkMode()) === NetworkMode.ONLINE;
  return yield* isOnline ? fetchFromService(query, requestContext) : readFromPhone(query);
}

function* fetchFromService(
  {entity, id, itemsPerPage, pageIndex, sortBy, sortOrder}: PageQuery,
  {locale}: RequestContext,
) {
  const {data} = yield* request<ReviewPage>('GET', `/api/v1/${entity}/${id}/reviews`, {
    params: {itemsPerPage, locale, pageIndex, sortBy, sortOrder},
    withAuthentication: true,
  });
  for (const {replyId} of data.items) if (replyId) yield* put(fetchById(replyId));
  return data;
}

/** Returns all stored reviews of a site as one page. The phone has no reviews of companies. */
function* readFromPhone({entity, id}: PageQuery) {
  const {reviews} = entity === 'pois' ? yield* call(getPoiById, `poi-${id}`) : {};
  if (!reviews) throw new Error('The reviews of this site are not on the phone');
  return {
    pageIndex: 1,
    totalItems: reviews.length,
    maxAllowed: reviews.length,
    items: reviews,
  };
}

function* onFetchById({id, resolve, reject}: ActionOf<typeof fetchById>) {
  try {
    const requestContext = yield* select(getRequestContext);
    const stored = yield* select(getReviewById, {id});
    if (stored) {
      resolve(id, stored, requestContext.locale);
      return;
    }
    // The phone only has reviews as part of a site, so it can't find one by its id.
    const isOnline = (yield* waitForNetworkMode()) === NetworkMode.ONLINE;
    if (!isOnline) throw new NetworkError({technicalDescription: 'review does not exist'});
    const {data} = yield* request<Review>('GET', `/api/v1/reviews/${id}`, {
      params: {locale: requestContext.locale},
      withAuthentication: true,
    });
    yield* throwIfUserChanged(requestContext);
    yield* put(resolve(id, data, requestContext.locale));
  } catch (error) {
    const technicalDescription = 'could not fetch review by id';
    yield* put(reject(id, new NetworkError({error, technicalDescription})));
  }
}

/** No screen uses this yet: `useLocationReviews` posts reviews. */
function* onPostByEntityId({
  id,
  entity,
  rating,
  text,
  useV2,
  resolve,
  reject,
}: ActionOf<typeof postByEntityId>) {
  try {
    const {locale} = yield* select(getRequestContext);
    const review = yield* call(postReview, {poiId: id, rating, text, useV2}, locale);
    yield* put(resolve(review.id, entity, review as Review, locale));
  } catch (error) {
    yield* put(reject(id, toPostError(error)));
  }
}
