import type {Auth, AuthUser} from './types';

/** A sign-in service for tests. `restored` is who was signed in when the app was last closed. */
export function createFakeAuth(restored: AuthUser | null = null) {
  let user = restored;
  let renewals = 0;
  const listeners = new Set<Parameters<Auth['onIdTokenChanged']>[0]>();
  const report = () => listeners.forEach((listener) => listener(user));

  return {
    onIdTokenChanged: jest.fn((listener) => {
      listeners.add(listener);
      queueMicrotask(() => listener(user));
      return () => void listeners.delete(listener);
    }),
    getIdTokenResult: jest.fn(async (forceRefresh) => {
      if (!user) throw new Error('Nobody is signed in');
      if (forceRefresh) {
        renewals++;
        report();
      }
      return {
        token: `${user.uid}, renewed ${renewals} times`,
        // Long ago: a timer for later would outlast the test.
        expirationTime: new Date(0).toUTCString(),
        signInProvider: user.isAnonymous ? 'anonymous' : 'custom',
        claims: {},
      };
    }),
    getIdToken: jest.fn(async () => user && `${user.uid}, renewed ${renewals} times`),
    signInAnonymously: jest.fn(async () => {
      user = {uid: 'new visitor', isAnonymous: true, email: null, displayName: null};
      report();
    }),
    setLanguageCode: jest.fn(),
  } satisfies Auth;
}
