import {call, put, select, takeEvery, type SagaGenerator} from 'typed-redux-saga';
import type {Review, ReviewPage} from '@/api/apiV1/types.gen';
import {request} from '@/api/requestV1';
import {request as requestV2} from '@/api/requestV2';
import {NetworkError} from '@/core/errors';
import {getAsker, refuseIfLate, type Asker} from '@/core/lateAnswers';
import {knownNetworkMode} from '@/core/network/knownNetworkMode';
import {NetworkMode, updateNetworkMode} from '@/core/network/networkSlice';
import type {ActionOf} from '@/core/store/actions';
import {getPoiById} from '@/offline/getPoiById';
import {withOwnProfilePhoto} from './imageUrls';
import {answerPage, type FetchedPage, type Question} from './paging/answerPage';
import {
  fetchByEntityId,
  fetchById,
  getReviewById,
  postByEntityId,
  postByPoiId,
  reset,
  reviewPages,
} from './reviews';
import {toPostError} from './reviews/toPostError';

/** Reviews come from API v1, or from the site's record on the phone. New ones go to API v2. */
export function* reviewsWorkflow() {
  yield* takeEvery(String(fetchById), onFetchById);
  yield* takeEvery(String(fetchByEntityId), function* (question: ActionOf<typeof fetchByEntityId>) {
    const problem = `could not fetch ${question.entity} by id`;
    yield* answerPage(question, reviewPages, fetchPage, problem);
  });
  yield* takeEvery([String(postByPoiId), String(postByEntityId)], onPostByEntityId);
  yield* takeEvery(String(updateNetworkMode), function* () {
    yield* put(reset());
  });
}

function* fetchPage(question: Question, asker: Asker): SagaGenerator<FetchedPage<Review>> {
  const isOnline = (yield* knownNetworkMode()) === NetworkMode.ONLINE;
  return yield* isOnline ? fetchFromService(question, asker) : readFromPhone(question);
}

function* fetchFromService(
  {entity, id, itemsPerPage, pageIndex, sortBy, sortOrder}: Question,
  {locale}: Asker,
) {
  const {data} = yield* request<ReviewPage>('GET', `/api/v1/${entity}/${id}/reviews`, {
    params: {itemsPerPage, locale, pageIndex, sortBy, sortOrder},
    withAuthentication: true,
  });
  for (const {replyId} of data.items) if (replyId) yield* put(fetchById(replyId));
  return {...data, items: data.items.map(withOwnProfilePhoto)};
}

/** Returns all stored reviews of a site as one page. The phone has no reviews of companies. */
function* readFromPhone({entity, id}: Question) {
  const {reviews} = entity === 'pois' ? yield* call(getPoiById, `poi-${id}`) : {};
  if (!reviews) throw new Error('The phone has no reviews of it');
  return {
    pageIndex: 1,
    totalItems: reviews.length,
    maxAllowed: reviews.length,
    items: reviews,
  };
}

function* onFetchById({id, resolve, reject}: ActionOf<typeof fetchById>) {
  try {
    const asker = yield* select(getAsker);
    const stored = yield* select(getReviewById, {id});
    if (stored) {
      resolve(id, stored, asker.locale);
      return;
    }
    // The phone only has reviews as part of a site, so it can't find one by its id.
    const isOnline = (yield* knownNetworkMode()) === NetworkMode.ONLINE;
    if (!isOnline) throw new NetworkError({technicalDescription: 'review does not exist'});
    const {data} = yield* request<Review>('GET', `/api/v1/reviews/${id}`, {
      params: {locale: asker.locale},
      withAuthentication: true,
    });
    yield* refuseIfLate(asker);
    yield* put(resolve(id, withOwnProfilePhoto(data), asker.locale));
  } catch (error) {
    const technicalDescription = 'could not fetch review by id';
    yield* put(reject(id, new NetworkError({error, technicalDescription})));
  }
}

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
    const {locale} = yield* select(getAsker);
    const {data} = yield* requestV2<Review>('POST', '/v1/review', {
      data: {poiId: id, rating, text, locale, useV2},
      withAuthentication: true,
      lang: locale,
    });
    yield* put(resolve(data.id, entity, data, locale));
  } catch (error) {
    yield* put(reject(id, toPostError(error)));
  }
}
