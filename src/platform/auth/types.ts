import type {IdTokenResult, User} from '@firebase/auth';
import type {Stop} from '../stop';

/** What the app reads of the signed-in user. */
export type AuthUser = Pick<User, 'uid' | 'isAnonymous' | 'email' | 'displayName'>;

export interface TokenResult extends Pick<
  IdTokenResult,
  'token' | 'expirationTime' | 'signInProvider'
> {
  claims: Readonly<Record<string, unknown>> & {
    /** The user's uid. */
    sub?: string;
    roles?: readonly string[];
    userInformation?: {displayName?: string};
  };
}

/** What Google or Apple said of the traveller. */
export type SocialCredential =
  | {provider: 'google'; idToken: string}
  | {provider: 'apple'; idToken: string; nonce: string};

/** Somebody whom the service has recognised. Until they enter, nobody's sign-in has changed. */
export interface Arrival {
  user: AuthUser;
  tokenResult: TokenResult;
  /**
   * Signs them in, in place of the current user, if that one (null: nobody) gives way at that
   * moment. Tells whether it came to that.
   */
  enter: (givesWay: (current: AuthUser | null) => boolean) => Promise<boolean>;
}

/** The sign-in service. It keeps its user over restarts. Its errors have a `code`, such as "auth/wrong-password". */
export interface Auth {
  /** Null while nobody is signed in, and before the first report. */
  currentUser: () => AuthUser | null;
  /** Reports as soon as the user of the last time is known, and from then on every change of user or token. */
  onIdTokenChanged: (listener: () => void) => Stop;
  /** Of the current user; rejects while there is none. Without force, a valid token is used again. */
  getIdTokenResult: (forceRefresh: boolean) => Promise<TokenResult>;
  /** A valid token of the current user, or null while there is none. */
  getIdToken: () => Promise<string | null>;
  signInAnonymously: () => Promise<Arrival>;
  signInWithEmailAndPassword: (email: string, password: string) => Promise<Arrival>;
  signInWithCustomToken: (customToken: string) => Promise<Arrival>;
  signInWithCredential: (credential: SocialCredential) => Promise<Arrival>;
  signOut: () => Promise<void>;
  /** Speaks for the current user even when they have left long ago, so it is a secret. */
  refreshToken: () => string | undefined;
  /** A valid token of whoever a refresh token belongs to, or undefined if the service no longer takes it. */
  redeem: (refreshToken: string) => Promise<string | undefined>;
  sendPasswordResetEmail: (email: string) => Promise<void>;
  confirmPasswordReset: (code: string, password: string) => Promise<void>;
  /** Apple's own id for the current user, if they have signed in with Apple. */
  appleId: () => string | undefined;
  /** Ends what the current user allowed at Apple. */
  revokeAppleCode: (authorizationCode: string) => Promise<void>;
  /** The language of the e-mails that the service sends. */
  setLanguageCode: (code: string) => void;
}
export type LoadAuth = () => Promise<Auth>;
