import {nonEmpty, pipe, regex, rfcEmail, string} from 'valibot';
import type {MessageId} from '@/i18n/messageIds';

/** At least one character. A space counts, too. */
export const requiredText = pipe(
  string(),
  nonEmpty('forms.errors.generic.required' satisfies MessageId),
);

const incorrect = 'forms.errors.email.incorrect' satisfies MessageId;

/** Also requires a dot after the @. The standard doesn't, but every traveller's address has one. */
export const emailAddress = pipe(requiredText, rfcEmail(incorrect), regex(/@.+\./, incorrect));
