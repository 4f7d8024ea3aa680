import {randomUUID} from 'node:crypto';
import type {MetaDataResponse} from '@/api/apiV2/types.gen';
import type {State} from '../state';
import {locales, type Locale, type Review, type Site, type Texts} from '../world/model';
import {world} from '../world/world';
import {authorOf} from './profiles';

/** What a user wrote about a site. Nobody translates it. */
interface PostedReview extends Pick<Review, 'id' | 'siteId' | 'rating' | 'createdAt'> {
  userId: string;
  text: string;
  locale: Locale;
}

const postedIn = (state: State) => state.collection<PostedReview>('reviews');

/** Newest first: those of users, then what the world is born with. */
export const reviewsOf = (state: State, site: Site): readonly Review[] => [
  ...[...postedIn(state).values()]
    .filter(({siteId}) => siteId === site.id)
    .reverse()
    .map((review) => toReview(state, review)),
  ...world.reviewsOf(site),
];

/** By the id of the review itself or of the host's reply to it. */
export const findReview = (state: State, id: string) => {
  const posted = postedIn(state).get(id);
  if (posted) return toReview(state, posted);
  // The world numbers them by the site, a thousand each, and replies like their reviews.
  const site = world.siteById(Math.floor(parseInt(id, 10) / 1000));
  return (
    site && world.reviewsOf(site).find((review) => review.id === id || review.reply?.id === id)
  );
};

export const lastReviewBy = (state: State, userId: string, site: Site) =>
  [...postedIn(state).values()]
    .reverse()
    .find((review) => review.userId === userId && review.siteId === site.id);

export const addReview = (state: State, review: Omit<PostedReview, 'id' | 'createdAt'>) => {
  const posted = {...review, id: randomUUID(), createdAt: new Date().toISOString()};
  postedIn(state).set(posted.id, posted);
  return toReview(state, posted);
};

/** As the world reckons it, with what users have added since. */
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
