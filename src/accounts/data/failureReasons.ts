import {errorOf} from '@/core/store/actions';
import type {MessageId} from '@/i18n/messageIds';

/**
 * Why a sign-in or a request about an account failed, with the text for travellers. Reasons that
 * begin with "auth/" are error codes of the sign-in service. The others come from `usersWorkflow`,
 * as the `errorKey` of its errors.
 */
const messages = {
  'auth/expired-action-code': 'auth.error.expiredActionCode',
  'auth/invalid-action-code': 'auth.error.invalidActionCode',
  'auth/invalid-credential': 'auth.error.invalidCredential',
  'auth/invalid-email': 'auth.error.invalidEmail',
  'auth/network-request-failed': 'error.connection',
  'auth/user-disabled': 'auth.error.userDisabled',
  'auth/user-not-found': 'auth.error.userNotFound',
  'auth/weak-password': 'auth.error.weakPassword',
  'auth/wrong-password': 'auth.error.wrongPassword',
  accountRefused: 'error.general',
  emailInvalid: 'create-account.invalid.email',
  emailTaken: 'forms.errors.email.duplicate',
  noConnection: 'error.connection',
  screenNameInvalid: 'forms.errors.screenname.invalid',
  screenNameTaken: 'forms.errors.screenname.duplicate',
  serviceFailed: 'error.general',
  unknown: 'auth.error.genericError',
} satisfies Record<string, MessageId>;

export type FailureReason = keyof typeof messages;

export const getFailureReason = (failure: unknown): FailureReason => {
  const {code, errorKey} = (errorOf(failure) ?? {}) as {code?: string; errorKey?: string};
  const reason = errorKey || code || '';
  return Object.hasOwn(messages, reason) ? (reason as FailureReason) : 'unknown';
};

export const getReasonMessage = (reason: FailureReason): MessageId => messages[reason];
