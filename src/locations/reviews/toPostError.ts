import {isAxiosError} from 'axios';
import type {ReviewErrorResponse} from '@/api/apiV2/types.gen';
import {NetworkError} from '@/core/errors';

/** Values of `errorCode` in the error's `extras`. */
export const KNOWN_ERROR_TYPES = {reviewLimitReached: 'recent.review'} as const;

/** If the user has reviewed the site recently, `nextAvailableDate` is the date of that review. */
export const toPostError = (error: unknown) => {
  const response = isAxiosError<ReviewErrorResponse>(error) ? error.response?.data : undefined;
  const limit = response?.error?.errors?.find(
    ({location}) => location === KNOWN_ERROR_TYPES.reviewLimitReached,
  );
  return new NetworkError({
    error,
    technicalDescription: 'could not post review',
    ...(limit
      ? {extras: {errorCode: limit.location, nextAvailableDate: limit.message}}
      : {friendlyDescription: 'add-review.failedText'}),
  });
};
