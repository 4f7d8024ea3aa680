import type {IdTokenResult, User} from '@firebase/auth';
import type {Stop} from '../stop';

/** What the app reads of the signed-in user. */
export type AuthUser = Pick<User, 'uid' | 'isAnonymous' | 'email' | 'displayName'>;
export type TokenResult = Pick<
  IdTokenResult,
  'token' | 'expirationTime' | 'signInProvider' | 'claims'
>;

/** The sign-in service. It keeps its user over restarts. */
export interface Auth {
  /** Reports the restored user, or null, and from then on every change of the user or the token. */
  onIdTokenChanged: (listener: (user: AuthUser | null) => void) => Stop;
  /** Of the current user; rejects while there is none. Without force, a valid token is used again. */
  getIdTokenResult: (forceRefresh: boolean) => Promise<TokenResult>;
  /** A valid token of the current user, or null while there is none. */
  getIdToken: () => Promise<string | null>;
  signInAnonymously: () => Promise<void>;
  /** The language of the e-mails that the service sends. */
  setLanguageCode: (code: string) => void;
}
export type LoadAuth = () => Promise<Auth>;
