import type * as operations from '@/api/apiV1/sdk.gen';
import type {Handlers} from '../contract/handlers';
import {refuse} from '../contract/refuse';
import {findReview, reviewsOf} from '../people/reviews';
import type {Locale, Review} from '../world/model';
import {companyById, siteById} from './lookUp';
import {toPage} from './page';
import {toReplyV1, toReviewV1} from './review';

export const reviews: Handlers<typeof operations> = {
  getApiV1PoisByIdReviews: ({state, path, query, locale, origin}) => {
    const all = reviewsOf(state, siteById(path.id));
    return [200, toPage(all, query, (review) => withReply(review, locale, origin))];
  },

  /** Always empty: users can't review companies. */
  getApiV1CompaniesByIdReviews: ({path, query}) => {
    companyById(path.id);
    return [200, toPage([], query, (review) => review)];
  },

  getApiV1ReviewsById: ({state, path: {id}, locale, origin}) => {
    const review = findReview(state, id) ?? refuse(404, 404, 'There is no such review');
    const reply = review.id === id ? undefined : toReplyV1(review, locale);
    return [200, reply ?? withReply(review, locale, origin)];
  },
};

export const withReply = (review: Review, locale: Locale, origin: string) => ({
  ...toReviewV1(review, locale, origin),
  replyId: review.reply?.id,
});
