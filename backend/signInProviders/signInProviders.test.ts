/** @jest-environment node */
import {readClaims} from '../signIn/tokens';
import {createTestBackend} from '../testBackend';

const {app} = createTestBackend();
const choose = async (email: string) => {
  const response = await app.request('/services/sign-in-providers/apple?nonce=n1', {
    method: 'POST',
    headers: {'Content-Type': 'application/x-www-form-urlencoded'},
    body: `email=${email}`,
  });
  const {identityToken, ...rest} = (await response.json()) as {identityToken: string};
  return {...rest, claims: readClaims(identityToken)};
};

it('returns the e-mail address only at the first sign-in with Apple', async () => {
  const email = 'k7m2x9@relay.tarvio.example';
  const claims = {sub: 'apple-eva', email, nonce: 'n1', is_private_email: true};
  expect(await choose(email)).toMatchObject({user: 'apple-eva', email, claims});
  expect(await choose(email)).toMatchObject({user: 'apple-eva', email: null, claims});
});

it('lists the accounts in the language of the browser', async () => {
  const headers = {'Accept-Language': 'de-AT,de;q=0.9'};
  const page = await app.request('/services/sign-in-providers/google', {headers});
  expect(await page.text()).toMatch(/Konto auswählen[^]*anna@tarvio\.example/);
});
