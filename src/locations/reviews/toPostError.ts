// No screen uses this file yet: `useLocationReviews` posts reviews.

import type {ReviewErrorResponse} from '@/api/apiV2/types.gen';
import {ServiceError} from '@/api/unwrapResponse';
import {NetworkError} from '@/core/errors';

/** Values of `errorCode` in the error's `extras`. */
const KNOWN_ERROR_TYPES = {reviewLimitReached: 'recent.review'} as const;

/** If the user has reviewed the site recently, `nextAvailableDate` is the date of that review. */
export const toPostError = (error: unknown) => {
  const body = error instanceof ServiceError && (error.body as ReviewErrorResponse | undefined);
  const limit =
    body &&
    body.error?.errors?.find(({location}) => location === KNOWN_ERROR_TYPES.reviewLimitReached);
  return new NetworkError({
    error,
    technicalDescription: 'could not post review',
    ...(limit
      ? {extras: {errorCode: limit.location, nextAvailableDate: limit.message}}
      : {friendlyDescription: 'add-review.failedText'}),
  });
};
