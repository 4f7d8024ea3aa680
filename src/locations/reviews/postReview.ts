import {postV1Review} from '@/api/apiV2';
import type {PostReview} from '@/api/apiV2/types.gen';
import {unwrapResponse} from '@/api/unwrapResponse';
import type {Locale} from '@/core/configs/configsSlice';

export type NewReview = Omit<PostReview, 'locale'>;

/** Returns the posted review. Rejects with a `ServiceError` if the service refuses it. */
export const postReview = (review: NewReview, locale: Locale) => {
  const request = postV1Review({
    body: {...review, locale},
    headers: {'Accept-Language': locale},
  });
  return unwrapResponse(request, 'Error posting a review');
};
