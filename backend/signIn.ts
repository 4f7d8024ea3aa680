import {randomBytes} from 'node:crypto';
import {Hono} from 'hono';
import {calls} from './signIn/calls';
import {addAccount, Refusal, renewSession, type NewAccount, type Service} from './signIn/service';
import {createTokens} from './signIn/tokens';

/**
 * The sign-in service of the stand-in: the REST calls that the Firebase kit makes.
 * Without a `key` it signs with one of its own, so its tokens end with the process.
 */
export const createSignIn = (
  accounts: NewAccount[] = [],
  key = randomBytes(32).toString('hex'),
) => {
  const tokens = createTokens(key);
  const service: Service = {tokens, users: new Map(), sessions: new Map(), codes: []};
  accounts.forEach((account) => addAccount(service, account));

  const app = new Hono();
  for (const [name, call] of Object.entries(calls)) {
    app.post(`/identitytoolkit.googleapis.com/v1/accounts:${name}`, async (c) =>
      c.json(call(service, await c.req.json(), c.req.header('x-firebase-locale'))),
    );
  }
  app.post('/securetoken.googleapis.com/v1/token', async (c) => {
    const form = await c.req.parseBody<{refresh_token: string}>();
    return c.json(renewSession(service, form.refresh_token));
  });
  app.get('/test/oobCodes', (c) => c.json({oobCodes: service.codes}));
  app.onError((error, c) => {
    const code = error instanceof Refusal ? 400 : 500;
    return c.json({error: {code, message: error.message}}, code);
  });
  return {app, mint: tokens.mint, verify: tokens.verify};
};
