import type * as operations from '@/api/apiV2/sdk.gen';
import type {ReviewErrorResponse, ReviewResponse} from '@/api/apiV2/types.gen';
import {siteById} from '../apiV1/lookUp';
import {toReviewV1} from '../apiV1/review';
import type {Handlers, ServiceRequest} from '../contract/handlers';
import {refuse} from '../contract/refuse';
import {requireAccount} from '../people/profiles';
import {addReview, countReviews, findReview, lastReviewBy, reviewsOf} from '../people/reviews';
import {locales, type Review} from '../world/model';
import {toUser} from './media';

export const reviews: Handlers<typeof operations> = {
  getV1LocationsReviews: (request) => [200, allReviews(request, request.query.poi_id)],

  getV1ReviewsByPoiId: (request) => [200, allReviews(request, request.path.poiId)],

  getV1ReviewsReplyByReviewId: ({state, locale, path: {reviewId}}) => {
    const reply = findReview(state, reviewId)?.reply;
    if (!reply) return refuse(404, 404, 'There is no such reply');
    const {id, originalLocale, texts, createdAt} = reply;
    const original = texts[originalLocale];
    const dates = {created: createdAt, modified: createdAt};
    return [200, {id, originalLocale, text: texts[locale], originalText: original, ...dates}];
  },

  postV1Review: ({state, user, origin, body}) => {
    requireAccount(user);
    const site = siteById(body.poiId);
    const {text} = body;
    const rating = STARS.find((stars) => stars === body.rating);
    if (!rating || !text.trim()) return refuse(400, 400, 'A review has stars and a text');

    const last = lastReviewBy(state, user.id, site);
    if (last && isRecent(last.createdAt))
      return [409, recentReviewError(last.createdAt.slice(0, 10))];
    const locale = locales.find((each) => each === body.locale) ?? 'en';
    const review = addReview(state, {userId: user.id, siteId: site.id, rating, text, locale});
    return [200, toReviewV1(review, locale, origin)];
  },
};

const allReviews = (
  {state, locale, origin}: Pick<ServiceRequest, 'state' | 'locale' | 'origin'>,
  poiId: string,
) => {
  const all = reviewsOf(state, siteById(poiId));
  return {
    reviews: all.map((review) => toReviewRecord(review, locale, origin)),
    metaData: countReviews(all),
  };
};

const toReviewRecord = (
  {id, rating, originalLocale, texts, by, createdAt, modifiedAt, reply, isPinned}: Review,
  locale: ServiceRequest['locale'],
  origin: string,
): ReviewResponse => ({
  id,
  rating,
  originalLocale,
  text: texts[locale],
  originalText: texts[originalLocale],
  user: toUser(by, origin),
  created: createdAt,
  modified: modifiedAt,
  replyId: reply?.id,
  isPinned,
});

const STARS = [1, 2, 3, 4, 5] as const;

/** Users can review the same site only once in three months. */
const isRecent = (date: string) => {
  const free = new Date(date);
  free.setMonth(free.getMonth() + 3);
  return free.getTime() > Date.now();
};

/** The app's older code reads the date from `error`, its newer code from `errors`. */
const recentReviewError = (day: string): ReviewErrorResponse => ({
  errors: [{message: day, code: 6002}],
  error: {errors: [{location: 'recent.review', message: day}]},
});
