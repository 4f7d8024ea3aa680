/** @jest-environment node */
import {createHash} from 'node:crypto';
import type {Auth} from '@firebase/auth';
import {createSignIn} from './signIn';
import {createState} from '../state';

// Tests with the real Firebase SDK, to notice when an update of it makes other requests.
let kit: typeof import('@firebase/auth');
let auth: Auth;
const {app, createCustomToken, verify} = createSignIn(createState(), [
  {email: 'anna@example.com', password: 'secret1'},
  {email: 'off@example.com', password: 'secret1', disabled: true},
]);

beforeAll(async () => {
  // The SDK keeps the `fetch` that exists when it is loaded, so `fetch` is replaced before.
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (...call) => app.request(...call));
  kit = await import('@firebase/auth');
  const {initializeApp} = await import('@firebase/app');
  auth = kit.initializeAuth(initializeApp({apiKey: 'any'}), {
    persistence: kit.inMemoryPersistence,
  });
  kit.connectAuthEmulator(auth, 'http://mock-backend', {disableWarnings: true});
});

it('signs in anonymously and renews the token for the same user', async () => {
  const {user} = await kit.signInAnonymously(auth);
  const first = await user.getIdToken();
  const second = await user.getIdToken(true);
  expect(user.isAnonymous).toBe(true);
  expect(second).not.toBe(first);
  expect(verify(second)?.sub).toBe(user.uid);
});

it('creates an account, signs in to it and deletes it', async () => {
  const {user} = await kit.createUserWithEmailAndPassword(auth, 'Ben@example.com', 'secret1');
  const secondSignIn = await kit.signInWithEmailAndPassword(auth, 'ben@example.com', 'secret1');
  expect(secondSignIn.user).toMatchObject({
    uid: user.uid,
    email: 'ben@example.com',
    isAnonymous: false,
  });
  await user.reload();
  await user.delete();
  await expect(
    kit.signInWithEmailAndPassword(auth, 'ben@example.com', 'secret1'),
  ).rejects.toMatchObject({code: 'auth/invalid-credential'});
});

it('keeps the claims of a custom token when the ID token is renewed', async () => {
  const {user} = await kit.signInWithCustomToken(
    auth,
    createCustomToken('user-7', {roles: ['NORMAL']}),
  );
  const {signInProvider, claims} = await user.getIdTokenResult(true);
  expect(user.uid).toBe('user-7');
  expect(signInProvider).toBe('custom');
  expect(claims.roles).toEqual(['NORMAL']);
});

it('signs in to the same account with Google and Apple if the e-mail address is the same', async () => {
  const nonce = createHash('sha256').update('abc').digest('hex');
  const google = foreignToken({sub: 'g1', email: 'gil@example.com'});
  const apple = {
    idToken: foreignToken({sub: 'a1', email: 'gil@example.com', nonce}),
    rawNonce: 'abc',
  };
  const first = await kit.signInWithCredential(auth, kit.GoogleAuthProvider.credential(google));
  const second = await kit.signInWithCredential(
    auth,
    new kit.OAuthProvider('apple.com').credential(apple),
  );
  expect(second.user.uid).toBe(first.user.uid);
  expect(kit.getAdditionalUserInfo(first)?.isNewUser).toBe(true);
  expect(kit.getAdditionalUserInfo(second)?.isNewUser).toBe(false);
});

it('sets a new password with a code that works once', async () => {
  auth.languageCode = 'nl';
  await kit.sendPasswordResetEmail(auth, 'anna@example.com');
  const {oobCodes} = await (await app.request('/test/oobCodes')).json();
  expect(oobCodes).toMatchObject([{email: 'anna@example.com', language: 'nl'}]);

  const [{oobCode}] = oobCodes;
  await kit.confirmPasswordReset(auth, oobCode, 'secret2');
  await kit.signInWithEmailAndPassword(auth, 'anna@example.com', 'secret2');
  await expect(kit.confirmPasswordReset(auth, oobCode, 'secret3')).rejects.toMatchObject({
    code: 'auth/invalid-action-code',
  });
});

it.each([
  ['weak-password', () => kit.createUserWithEmailAndPassword(auth, 'new@example.com', '123')],
  ['invalid-email', () => kit.createUserWithEmailAndPassword(auth, 'new@', 'secret1')],
  [
    'email-already-in-use',
    () => kit.createUserWithEmailAndPassword(auth, 'Anna@example.com', 'secret1'),
  ],
  [
    'invalid-credential',
    () => kit.signInWithEmailAndPassword(auth, 'anna@example.com', 'nonsense'),
  ],
  ['user-disabled', () => kit.signInWithEmailAndPassword(auth, 'off@example.com', 'secret1')],
  [
    'invalid-custom-token',
    () => kit.signInWithCustomToken(auth, createSignIn().createCustomToken('user-7')),
  ],
  ['user-not-found', () => kit.sendPasswordResetEmail(auth, 'nobody@example.com')],
])('refuses with auth/%s', async (code, attempt) => {
  await expect(attempt()).rejects.toMatchObject({code: `auth/${code}`});
});

it('rejects custom, forged and unsigned tokens as ID tokens', async () => {
  const {user} = await kit.signInAnonymously(auth);
  const [head, body, mark] = (await user.getIdToken()).split('.');
  const [, forged] = foreignToken({sub: 'user-7', aud: 'tarvio'}).split('.');
  expect(verify(`${head}.${body}.${mark}`)).toBeDefined();
  for (const token of [
    createCustomToken('user-7'),
    `${head}.${forged}.${mark}`,
    `${head}.${body}`,
    '',
  ]) {
    expect(verify(token)).toBeUndefined();
  }
});

const foreignToken = (person: object) =>
  [{alg: 'none'}, {...person, iat: 0, exp: 9e9}, {}]
    .map((part) => Buffer.from(JSON.stringify(part)).toString('base64url'))
    .join('.');
