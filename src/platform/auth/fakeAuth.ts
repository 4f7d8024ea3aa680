import type {Arrival, Auth, AuthUser, TokenResult} from './types';

type Session = {user: AuthUser; tokenResult: TokenResult};

/** Finds the uid for a sign-in, and creates tokens. */
export interface Passports {
  /** Returns the uid for an e-mail address, a custom token or a social token. */
  recognise: (sign: string) => string;
  issue: (uid: string, provider: string) => string;
}

/** A sign-in service for tests. `restored` is who was signed in when the app was last closed. */
export function createFakeAuth(restored: AuthUser | null = null, passports = invent()) {
  let current: Session | null = null;
  let isReady = false;
  let visitors = 0;
  const listeners = new Set<() => void>();
  const change = (next: Session | null) => {
    current = next;
    listeners.forEach((listener) => listener());
  };

  const open = (user: AuthUser, signInProvider: string): Session => ({
    user,
    tokenResult: {
      token: passports.issue(user.uid, signInProvider),
      // In the past: the timer for a later refresh would keep running after the test.
      expirationTime: new Date(0).toUTCString(),
      signInProvider,
      claims: {sub: user.uid},
    },
  });
  const arrive = (uid: string, signInProvider: string): Arrival => {
    const isAnonymous = signInProvider === 'anonymous';
    const email = isAnonymous ? null : `${uid}@tarvio.example`;
    const session = open({uid, isAnonymous, email, displayName: null}, signInProvider);
    return {
      ...session,
      enter: async (givesWay) => {
        if (!givesWay(current?.user ?? null)) return false;
        change(session);
        return true;
      },
    };
  };

  return {
    currentUser: () => current?.user ?? null,
    onIdTokenChanged: jest.fn((listener) => {
      listeners.add(listener);
      queueMicrotask(() => {
        if (!isReady) current = restored && open(restored, kindOf(restored));
        isReady = true;
        listener();
      });
      return () => void listeners.delete(listener);
    }),
    getIdTokenResult: jest.fn(async (forceRefresh) => {
      if (!current) throw new Error('Nobody is signed in');
      if (forceRefresh) change(open(current.user, current.tokenResult.signInProvider!));
      return current.tokenResult;
    }),
    getIdToken: jest.fn(async () => current?.tokenResult.token ?? null),
    signInAnonymously: jest.fn(async () => arrive(`visitor ${++visitors}`, 'anonymous')),
    signInWithEmailAndPassword: jest.fn(async (email: string) =>
      arrive(passports.recognise(email), 'password'),
    ),
    signInWithCustomToken: jest.fn(async (customToken) =>
      arrive(passports.recognise(customToken), 'custom'),
    ),
    signInWithCredential: jest.fn(async ({idToken}) =>
      arrive(passports.recognise(idToken), 'google.com'),
    ),
    signOut: jest.fn(async () => change(null)),
    refreshToken: () => current?.user.uid,
    redeem: jest.fn(async (uid: string): Promise<string | undefined> =>
      passports.issue(uid, 'anonymous'),
    ),
    sendPasswordResetEmail: jest.fn(async () => {}),
    confirmPasswordReset: jest.fn(async () => {}),
    appleId: jest.fn((): string | undefined => undefined),
    revokeAppleCode: jest.fn(async () => {}),
    setLanguageCode: jest.fn(),
  } satisfies Auth;
}

/** The uid is the part of the e-mail address before the "@", or the whole token. */
function invent(): Passports {
  let issued = 0;
  return {
    recognise: (sign) => sign.split('@')[0],
    issue: (uid, provider) => `${uid}, ${provider}, token ${++issued}`,
  };
}

const kindOf = ({isAnonymous}: AuthUser) => (isAnonymous ? 'anonymous' : 'custom');
