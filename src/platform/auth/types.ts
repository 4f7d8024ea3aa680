import type {IdTokenResult, User} from '@firebase/auth';
import type {Unsubscribe} from '../unsubscribe';

/** The fields of the user that the app needs. */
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

/** What Google or Apple returned for the traveller's sign-in there. */
export type SocialCredential =
  | {provider: 'google'; idToken: string}
  | {provider: 'apple'; idToken: string; nonce: string};

/** A user whose credentials are valid, but who isn't signed in until `signIn` is called. */
export interface VerifiedUser {
  user: AuthUser;
  tokenResult: TokenResult;
  /**
   * Signs the user in, in place of the current one. `mayReplace` gets the current user, or null,
   * right before that and can prevent it by returning false. Resolves with its result.
   */
  signIn: (mayReplace: (current: AuthUser | null) => boolean) => Promise<boolean>;
}

/**
 * The sign-in service. Users stay signed in after a restart. Errors have a `code`, such as
 * "auth/wrong-password".
 */
export interface Auth {
  /** Null while nobody is signed in, and before `onIdTokenChanged` has called back. */
  currentUser: () => AuthUser | null;
  /**
   * Calls back when the user of the last start has been restored, and from then on whenever the
   * user or the token changes.
   */
  onIdTokenChanged: (listener: () => void) => Unsubscribe;
  /** Rejects while nobody is signed in. Reuses a valid token unless `forceRefresh` is true. */
  getIdTokenResult: (forceRefresh: boolean) => Promise<TokenResult>;
  /** A valid token of the current user, or null while there is none. */
  getIdToken: () => Promise<string | null>;
  signInAnonymously: () => Promise<VerifiedUser>;
  signInWithEmailAndPassword: (email: string, password: string) => Promise<VerifiedUser>;
  signInWithCustomToken: (customToken: string) => Promise<VerifiedUser>;
  signInWithCredential: (credential: SocialCredential) => Promise<VerifiedUser>;
  signOut: () => Promise<void>;
  /** Gives access to the current user's account even after they signed out, so keep it secret. */
  refreshToken: () => string | undefined;
  /** Exchanges a refresh token for an ID token. Undefined if the service no longer accepts it. */
  exchangeRefreshToken: (refreshToken: string) => Promise<string | undefined>;
  sendPasswordResetEmail: (email: string) => Promise<void>;
  confirmPasswordReset: (code: string, password: string) => Promise<void>;
  /** Apple's own id for the current user, if they have signed in with Apple. */
  appleUserId: () => string | undefined;
  /** Revokes the permission that the current user gave the app at Apple. */
  revokeAppleCode: (authorizationCode: string) => Promise<void>;
  /** The language of the e-mails that the service sends. */
  setLanguageCode: (code: string) => void;
}
export type LoadAuth = () => Promise<Auth>;
