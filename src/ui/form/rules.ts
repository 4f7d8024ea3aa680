import {email, nonEmpty, pipe, string} from 'valibot';
import type {MessageId} from '@/i18n/messageIds';

/** At least one character, be it a space. */
export const requiredText = pipe(
  string(),
  nonEmpty('forms.errors.generic.required' satisfies MessageId),
);

export const emailAddress = pipe(
  requiredText,
  email('forms.errors.email.incorrect' satisfies MessageId),
);
