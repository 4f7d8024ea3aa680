import {Hono} from 'hono';
import type {Environment} from '../contract/backend';
import {encodeTokenPart} from '../signIn/tokens';
import type {State} from '../state';
import {locales} from '../world/model';
import {renderAccountChooser} from './page';
import {people, type Person, type Provider} from './people';

/** Google and Apple: a page to choose an account, and the results that their SDKs return. */
export const signInProviders = new Hono<Environment>();

signInProviders.get('/:provider{google|apple}', (c) => {
  const wanted = c.req.header('Accept-Language') ?? '';
  const locale = locales.find((each) => wanted.startsWith(each)) ?? 'en';
  return c.html(renderAccountChooser(c.req.param('provider') as Provider, locale));
});

signInProviders.post('/:provider{google|apple}', async (c) => {
  const provider = c.req.param('provider') as Provider;
  const {email} = await c.req.parseBody<{email: string}>();
  const listed: Person[] = people[provider];
  const person = listed.find((each) => each.email === email) ?? {
    id: `${provider}-${email}`,
    name: email.split('@')[0],
    email,
  };
  return c.json(
    provider === 'google'
      ? {idToken: toToken(claimsOf(person))}
      : toAppleResult(c.var.backend.state, person, c.req.query('nonce')),
  );
});

const claimsOf = ({id, name, email}: Person) => ({sub: id, name, email});

/** Like Apple, returns the e-mail address only at a user's first sign-in. */
const toAppleResult = (state: State, person: Person, nonce?: string) => {
  const appleUsers = state.collection<true>('appleUsers');
  const isKnown = appleUsers.has(person.id);
  appleUsers.set(person.id, true);
  const {id: user, email, isPrivate} = person;
  return {
    user,
    email: isKnown ? null : email,
    identityToken: toToken({...claimsOf(person), nonce, is_private_email: isPrivate}),
  };
};

/** Has no signature, so only our own sign-in service accepts it. */
const toToken = (claims: Record<string, unknown>) =>
  `${encodeTokenPart({alg: 'none'})}.${encodeTokenPart(claims)}.`;
