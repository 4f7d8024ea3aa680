import type {VerifiedUser, Auth, AuthUser, TokenResult} from './types';

type Session = {user: AuthUser; tokenResult: TokenResult};

/** Finds the uid for a sign-in, and creates tokens. */
export interface Identities {
  /** Returns the uid for an e-mail address, a custom token or a social token. */
  findUid: (identifier: string) => string;
  createToken: (uid: string, provider: string) => string;
}

/** A sign-in service for tests. `restoredUser` is who was signed in when the app was last closed. */
export function createFakeAuth(
  restoredUser: AuthUser | null = null,
  identities = createIdentities(),
) {
  let current: Session | null = null;
  let isReady = false;
  let visitors = 0;
  const listeners = new Set<() => void>();
  const setSession = (next: Session | null) => {
    current = next;
    listeners.forEach((listener) => listener());
  };

  const open = (user: AuthUser, signInProvider: string): Session => ({
    user,
    tokenResult: {
      token: identities.createToken(user.uid, signInProvider),
      // In the past: the timer for a later refresh would keep running after the test.
      expirationTime: new Date(0).toUTCString(),
      signInProvider,
      claims: {sub: user.uid},
    },
  });
  const verify = (uid: string, signInProvider: string): VerifiedUser => {
    const isAnonymous = signInProvider === 'anonymous';
    const email = isAnonymous ? null : `${uid}@tarvio.example`;
    const session = open({uid, isAnonymous, email, displayName: null}, signInProvider);
    return {
      ...session,
      signIn: async (mayReplace) => {
        if (!mayReplace(current?.user ?? null)) return false;
        setSession(session);
        return true;
      },
    };
  };

  return {
    currentUser: () => current?.user ?? null,
    onIdTokenChanged: jest.fn((listener) => {
      listeners.add(listener);
      queueMicrotask(() => {
        if (!isReady) current = restoredUser && open(restoredUser, getProvider(restoredUser));
        isReady = true;
        listener();
      });
      return () => void listeners.delete(listener);
    }),
    getIdTokenResult: jest.fn(async (forceRefresh) => {
      if (!current) throw new Error('Nobody is signed in');
      if (forceRefresh) setSession(open(current.user, current.tokenResult.signInProvider!));
      return current.tokenResult;
    }),
    getIdToken: jest.fn(async () => current?.tokenResult.token ?? null),
    signInAnonymously: jest.fn(async () => verify(`visitor ${++visitors}`, 'anonymous')),
    signInWithEmailAndPassword: jest.fn(async (email: string) =>
      verify(identities.findUid(email), 'password'),
    ),
    signInWithCustomToken: jest.fn(async (customToken) =>
      verify(identities.findUid(customToken), 'custom'),
    ),
    signInWithCredential: jest.fn(async ({idToken}) =>
      verify(identities.findUid(idToken), 'google.com'),
    ),
    signOut: jest.fn(async () => setSession(null)),
    refreshToken: () => current?.user.uid,
    exchangeRefreshToken: jest.fn(async (uid: string): Promise<string | undefined> =>
      identities.createToken(uid, 'anonymous'),
    ),
    sendPasswordResetEmail: jest.fn(async () => {}),
    confirmPasswordReset: jest.fn(async () => {}),
    appleUserId: jest.fn((): string | undefined => undefined),
    revokeAppleCode: jest.fn(async () => {}),
    setLanguageCode: jest.fn(),
  } satisfies Auth;
}

/** The uid is the part of the e-mail address before the "@", or the whole token. */
function createIdentities(): Identities {
  let tokenCount = 0;
  return {
    findUid: (identifier) => identifier.split('@')[0],
    createToken: (uid, provider) => `${uid}, ${provider}, token ${++tokenCount}`,
  };
}

const getProvider = ({isAnonymous}: AuthUser) => (isAnonymous ? 'anonymous' : 'custom');
