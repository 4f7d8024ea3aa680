import type {DynamicId, MessageId} from '@/i18n/messageIds';
import {TRY_AGAIN} from '@/ui/form/bindings';

/** A refusal holds the form back until the field changes. Where nobody has judged it, the same can be sent again. */
export const toFieldError = (message: MessageId | DynamicId) => ({
  message,
  type: asksToTryAgain.includes(message) ? TRY_AGAIN : 'refused',
});

const asksToTryAgain: readonly string[] = [
  'error.general',
  'auth.error.genericError',
] satisfies MessageId[];
