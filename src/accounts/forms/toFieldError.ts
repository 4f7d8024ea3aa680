import type {DynamicId, MessageId} from '@/i18n/messageIds';
import {TRY_AGAIN} from '@/ui/form/bindings';

/**
 * A rejected value disables the submit button until the field changes. After a general failure, the
 * same value can be sent again.
 */
export const toFieldError = (message: MessageId | DynamicId) => ({
  message,
  type: retryableErrors.includes(message) ? TRY_AGAIN : 'refused',
});

const retryableErrors: readonly string[] = [
  'error.general',
  'auth.error.genericError',
] satisfies MessageId[];
