import {BaseError} from '@/core/errors';

/** `errorKey` is a message id: the one that the service sent, or a general one. */
export class LocalizedError extends BaseError {
  protected static kind = 'LocalizedError';
}
