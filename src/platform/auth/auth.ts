import {initializeApp} from '@firebase/app';
import {
  confirmPasswordReset,
  connectAuthEmulator,
  GoogleAuthProvider,
  initializeAuth,
  inMemoryPersistence,
  OAuthProvider,
  onIdTokenChanged,
  sendPasswordResetEmail,
  signInAnonymously,
  signInWithCredential,
  signInWithCustomToken,
  signInWithEmailAndPassword,
  signOut,
  updateCurrentUser,
  type Persistence,
  type UserCredential,
} from '@firebase/auth';
import {createQueue} from '../createQueue';
import {device} from '../device';
import {persistence} from './persistence';
import {createTokenReader} from './tokenReader';
import type {VerifiedUser, Auth, AuthUser, SocialCredential, TokenResult} from './types';

const apiKey = process.env.EXPO_PUBLIC_FIREBASE_API_KEY;
const projectId = process.env.EXPO_PUBLIC_FIREBASE_PROJECT_ID;

const open = (chosenPersistence: Persistence, name?: string) => {
  // Our own backend accepts any key, but the library requires one.
  const app = initializeApp({apiKey: apiKey ?? 'none', projectId}, name);
  const instance = initializeAuth(app, {persistence: chosenPersistence});
  if (!apiKey && device.backendUrl) {
    connectAuthEmulator(instance, device.backendUrl, {disableWarnings: true});
  }
  return instance;
};

const service = open(persistence);
/**
 * The library signs users in as soon as their credentials are valid. This second instance checks
 * credentials without signing anybody in to `service`.
 */
const credentialCheck = open(inMemoryPersistence, 'credentialCheck');

const currentUser = () => service.currentUser && pickUser(service.currentUser);
const tokens = createTokenReader(service);

export const auth: Auth = {
  currentUser,
  onIdTokenChanged: (listener) => onIdTokenChanged(service, () => listener()),
  getIdTokenResult: async (forceRefresh) => {
    const result = await tokens.read(forceRefresh);
    if (!result) throw new Error('Nobody is signed in');
    return result as TokenResult;
  },
  getIdToken: async () => {
    await service.authStateReady();
    return (await tokens.read(false))?.token ?? null;
  },
  signInAnonymously: () => verify(signInAnonymously(credentialCheck)),
  signInWithEmailAndPassword: (email, password) =>
    verify(signInWithEmailAndPassword(credentialCheck, email, password)),
  signInWithCustomToken: (customToken) =>
    verify(signInWithCustomToken(credentialCheck, customToken)),
  signInWithCredential: (credential) =>
    verify(signInWithCredential(credentialCheck, toCredential(credential))),
  signOut: () => runExclusively(() => signOut(service)),
  refreshToken: () => service.currentUser?.refreshToken,
  exchangeRefreshToken: async (refreshToken) => {
    const response = await post(
      'securetoken.googleapis.com/v1/token',
      'application/x-www-form-urlencoded',
      `grant_type=refresh_token&refresh_token=${encodeURIComponent(refreshToken)}`,
    );
    if (response.status === 400) return undefined;
    return ((await throwIfFailed(response).json()) as {id_token: string}).id_token;
  },
  sendPasswordResetEmail: (email) => sendPasswordResetEmail(service, email),
  confirmPasswordReset: (code, password) => confirmPasswordReset(service, code, password),
  appleUserId: () =>
    service.currentUser?.providerData.find(({providerId}) => providerId === 'apple.com')?.uid,
  revokeAppleCode: async (token) => {
    const idToken = (await tokens.read(false))?.token;
    const body = JSON.stringify({providerId: 'apple.com', tokenType: 'CODE', token, idToken});
    const path = 'identitytoolkit.googleapis.com/v2/accounts:revokeToken';
    throwIfFailed(await post(path, 'application/json', body));
  },
  setLanguageCode: (code) => {
    service.languageCode = code;
  },
};

/**
 * Calls the sign-in service directly. The library can revoke only access tokens, which phones don't
 * get from Apple, and can't refresh the token of a user who has signed out.
 */
const post = (endpoint: string, type: string, body: string) => {
  const url = apiKey ? `https://${endpoint}` : `${device.backendUrl}/${endpoint}`;
  const headers = {'Content-Type': type};
  // By default, Android waits forever for a response.
  const signal = AbortSignal.timeout(30_000);
  return fetch(`${url}?key=${apiKey ?? 'none'}`, {method: 'POST', headers, body, signal});
};

const throwIfFailed = (response: Response) => {
  if (!response.ok) throw new Error(`The sign-in service responded with status ${response.status}`);
  return response;
};

const verify = async (credentialSignIn: Promise<UserCredential>): Promise<VerifiedUser> => {
  const {user} = await credentialSignIn.catch(rethrowWithoutData);
  const tokenResult = (await user.getIdTokenResult()) as TokenResult;
  await signOut(credentialCheck);
  return {
    user: pickUser(user),
    tokenResult,
    signIn: (mayReplace) =>
      runExclusively(async () => {
        await service.authStateReady();
        if (!mayReplace(currentUser())) return false;
        await updateCurrentUser(service, user);
        return true;
      }),
  };
};

/**
 * Runs sign-ins and sign-outs one after the other, so that the user can't change between the call
 * of `mayReplace` and the sign-in.
 */
const runExclusively = createQueue();

const toCredential = (credential: SocialCredential) =>
  credential.provider === 'google'
    ? GoogleAuthProvider.credential(credential.idToken)
    : new OAuthProvider('apple.com').credential({
        idToken: credential.idToken,
        rawNonce: credential.nonce,
      });

/** The library adds e-mail addresses and tokens to its errors, and we log errors. */
const rethrowWithoutData = (error: {customData?: unknown}): never => {
  delete error.customData;
  throw error;
};

/** A copy for the store, because the library mutates its user object. */
const pickUser = ({uid, isAnonymous, email, displayName}: AuthUser): AuthUser => ({
  uid,
  isAnonymous,
  email,
  displayName,
});
