import type {MetaDataResponse, ReviewsResponse} from '@/api/apiV2/types.gen';
import type {OfflinePoi} from '@/offline/getPoiById';

/** Converts the reviews of a stored site to the format of API v2. */
export const toReviewsResponse = ({reviews}: OfflinePoi): ReviewsResponse => {
  if (!reviews) throw new Error('The reviews of this site are not on the phone');
  return {
    reviews: reviews.map(({id, createdDate = '', modifiedDate = '', replyId, ...review}) => ({
      id: String(id),
      rating: review.rating ?? 0,
      originalLocale: review.originalLocale,
      text: review.text ?? '',
      originalText: review.originalText ?? '',
      user: {displayName: review.user?.screenName ?? ''},
      created: createdDate,
      modified: modifiedDate,
      replyId: replyId && String(replyId),
    })),
    metaData: countStars(reviews.map(({rating}) => rating)),
  };
};

const countStars = (ratings: readonly (number | undefined)[]): MetaDataResponse => {
  const withStars = (stars: number) => ratings.filter((rating) => rating === stars).length;
  return {
    count: ratings.length,
    ratings: {
      oneStar: withStars(1),
      twoStar: withStars(2),
      threeStar: withStars(3),
      fourStar: withStars(4),
      fiveStar: withStars(5),
    },
  };
};
