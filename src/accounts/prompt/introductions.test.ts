import {providers} from '@/platform/providers';
import {introductions} from './introductions';

const introduce = async (user: string, email: string | null, claims: object) => {
  const body = Buffer.from(JSON.stringify(claims)).toString('base64url');
  const answer = {user, email, identityToken: `e30.${body}.`, nonce: 'once'};
  jest.mocked(providers.apple).mockResolvedValueOnce(answer);
  return (await introductions.apple())?.email;
};

test('an address that Apple made up and tells only once is remembered for its user', async () => {
  const isPrivate = {email: 'other@relay.example', is_private_email: 'true'};
  expect(await introduce('eva', null, isPrivate)).toBe('');
  expect(await introduce('eva', 'eva@relay.example', isPrivate)).toBe('eva@relay.example');
  expect(await introduce('eva', null, isPrivate)).toBe('eva@relay.example');
  expect(await introduce('adam', null, {...isPrivate, is_private_email: true})).toBe('');
  const open = {email: 'zoë@tarvio.example', is_private_email: 'false'};
  expect(await introduce('eva', null, open)).toBe('zoë@tarvio.example');
});
