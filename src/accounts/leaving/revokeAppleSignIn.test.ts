import {loadAuth} from '@/platform/auth';
import {signInProviders} from '@/platform/signInProviders';
import {revokeAppleSignIn} from './revokeAppleSignIn';

const noCode = 'Apple Revocation failed - no authorizationCode returned';

test.each([
  ['authorized', async () => true, 'code', {revoked: ['code'], logged: []}],
  ['authorized, but gives no code', async () => true, undefined, {revoked: [], logged: [noCode]}],
  ['not authorized', async () => false, 'code', {revoked: [], logged: []}],
  ['unknown', () => Promise.reject(new Error('simulator')), 'code', {revoked: [], logged: []}],
])('revokes only a valid Apple sign-in: %s', async (_, isAuthorized, code, expected) => {
  jest.spyOn(console, 'info').mockImplementation();
  const errors = jest.spyOn(console, 'error').mockReset().mockImplementation();
  const auth = await loadAuth();
  const revoke = jest.mocked(auth.revokeAppleCode).mockClear();
  jest.mocked(auth.appleUserId).mockReturnValueOnce('apple-anna');
  jest.mocked(signInProviders.isAppleAuthorized).mockImplementationOnce(isAuthorized);
  jest.mocked(signInProviders.appleAuthorizationCode).mockResolvedValueOnce(code);
  await revokeAppleSignIn();
  expect(signInProviders.isAppleAuthorized).toHaveBeenLastCalledWith('apple-anna');
  expect({
    revoked: revoke.mock.calls.flat(),
    logged: errors.mock.calls.map(([, error]) => (error as Error).message),
  }).toEqual(expected);
});
