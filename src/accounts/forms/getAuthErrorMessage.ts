import {errorOf} from '@/core/store/actions';
import type {MessageId} from '@/i18n/messageIds';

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
} satisfies Record<string, MessageId>;

/** Turns an error of the sign-in service into a text for travellers. */
export function getAuthErrorMessage(failure: unknown): MessageId {
  const {code = ''} = (errorOf(failure) ?? {}) as {code?: string};
  return Object.hasOwn(messages, code)
    ? messages[code as keyof typeof messages]
    : 'auth.error.genericError';
}
