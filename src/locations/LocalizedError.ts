import {BaseError} from '@/core/errors';

/** Its `errorKey` is the id of a message, chosen by the service or else a general one. */
export class LocalizedError extends BaseError {
  protected static kind = 'LocalizedError';
}
