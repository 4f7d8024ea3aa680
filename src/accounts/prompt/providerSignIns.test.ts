import {signInProviders} from '@/platform/signInProviders';
import {providerSignIns} from './providerSignIns';

const signInWithApple = async (user: string, email: string | null, claims: object) => {
  const body = Buffer.from(JSON.stringify(claims)).toString('base64url');
  const result = {user, email, identityToken: `e30.${body}.`, nonce: 'once'};
  jest.mocked(signInProviders.apple).mockResolvedValueOnce(result);
  return (await providerSignIns.apple())?.email;
};

test('stores the private relay address, because Apple sends it only once', async () => {
  const isPrivate = {email: 'other@relay.example', is_private_email: 'true'};
  expect(await signInWithApple('eva', null, isPrivate)).toBe('');
  expect(await signInWithApple('eva', 'eva@relay.example', isPrivate)).toBe('eva@relay.example');
  expect(await signInWithApple('eva', null, isPrivate)).toBe('eva@relay.example');
  expect(await signInWithApple('adam', null, {...isPrivate, is_private_email: true})).toBe('');
  const open = {email: 'zoë@tarvio.example', is_private_email: 'false'};
  expect(await signInWithApple('eva', null, open)).toBe('zoë@tarvio.example');
});
