import {nonEmpty, pipe, regex, rfcEmail, string} from 'valibot';
import type {MessageId} from '@/i18n/messageIds';

/** At least one character, be it a space. */
export const requiredText = pipe(
  string(),
  nonEmpty('forms.errors.generic.required' satisfies MessageId),
);

const incorrect = 'forms.errors.email.incorrect' satisfies MessageId;

/** The standard also knows addresses inside a house, without a dot; travellers only forget it. */
export const emailAddress = pipe(requiredText, rfcEmail(incorrect), regex(/@.+\./, incorrect));
