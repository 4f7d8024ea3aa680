import {randomUUID} from 'node:crypto';
import type {MetaDataResponse} from '@/api/apiV2/types.gen';
import type {State} from '../state';
import {locales, type Locale, type Review, type Site, type Texts} from '../world/model';
import {world} from '../world/world';
import {authorOf} from './profiles';

/** A review by a user. It isn't translated: all languages show the same text. */
interface PostedReview extends Pick<Review, 'id' | 'siteId' | 'rating' | 'createdAt'> {
  userId: string;
  text: string;
  locale: Locale;
}

const postedReviewsIn = (state: State) => state.collection<PostedReview>('reviews');

/** The newest first: those by users, then the invented ones. */
export const reviewsOf = (state: State, site: Site): readonly Review[] => [
  ...[...postedReviewsIn(state).values()]
    .filter(({siteId}) => siteId === site.id)
    .reverse()
    .map((review) => toReview(state, review)),
  ...world.reviewsOf(site),
];

/** Finds a review by its own id or by the id of the host's reply. */
export const findReview = (state: State, id: string) => {
  const posted = postedReviewsIn(state).get(id);
  if (posted) return toReview(state, posted);
  // Invented reviews have the id `site.id * 1000 + index`, and replies the same with a suffix.
  const site = world.siteById(Math.floor(parseInt(id, 10) / 1000));
  return (
    site && world.reviewsOf(site).find((review) => review.id === id || review.reply?.id === id)
  );
};

export const lastReviewBy = (state: State, userId: string, site: Site) =>
  [...postedReviewsIn(state).values()]
    .reverse()
    .find((review) => review.userId === userId && review.siteId === site.id);

export const addReview = (state: State, review: Omit<PostedReview, 'id' | 'createdAt'>) => {
  const posted = {...review, id: randomUUID(), createdAt: new Date().toISOString()};
  postedReviewsIn(state).set(posted.id, posted);
  return toReview(state, posted);
};

/** The rating and the number of reviews, including the reviews that users have added. */
export const ratingWithPosted = (state: State, site: Site) => {
  const all = reviewsOf(state, site);
  const sum = all.reduce((stars, {rating}) => stars + rating, 0);
  return {
    rating: all.length ? Math.round((sum / all.length) * 10) / 10 : 0,
    numberOfReviews: all.length,
  };
};

export const countReviews = (reviews: readonly Review[]): MetaDataResponse => {
  const withStars = (stars: number) => reviews.filter(({rating}) => rating === stars).length;
  return {
    count: reviews.length,
    ratings: {
      oneStar: withStars(1),
      twoStar: withStars(2),
      threeStar: withStars(3),
      fourStar: withStars(4),
      fiveStar: withStars(5),
    },
  };
};

const toReview = (state: State, {userId, text, locale, ...review}: PostedReview): Review => ({
  ...review,
  originalLocale: locale,
  texts: Object.fromEntries(locales.map((each) => [each, text])) as Record<keyof Texts, string>,
  by: authorOf(state, userId),
  modifiedAt: review.createdAt,
});
