import {randomBytes} from 'node:crypto';
import {Hono} from 'hono';
import {createState, type State} from '../state';
import {calls, accountByIdToken} from './calls';
import {
  addAccount,
  findByEmail,
  SignInError,
  renewSession,
  type NewAccount,
  type Service,
} from './service';
import {createTokens} from './tokens';

export type SignIn = ReturnType<typeof createSignIn>;

/** The sign-in service of the mock backend. The Firebase SDK sends its requests to it. */
export const createSignIn = (state: State = createState(), accounts: NewAccount[] = []) => {
  const tokens = createTokens(signingKey(state));
  const service: Service = {
    tokens,
    users: state.collection('accounts'),
    sessions: state.collection('sessions'),
    codes: state.collection('resetCodes'),
    appleUsers: state.collection('appleUsers'),
  };
  accounts
    .filter(({email}) => !findByEmail(service, email))
    .forEach((account) => addAccount(service, account));

  return {
    app: createEndpoints(service),
    /** Creates a custom token, with which anyone can sign in as this user. */
    createCustomToken: tokens.createCustomToken,
    idToken: tokens.idToken,
    verify: tokens.verify,
    addAccount: (account: NewAccount) => addAccount(service, account),
    findByEmail: (email: string) => findByEmail(service, email),
    removeAccount: (id: string) => service.users.delete(id),
  };
};

const createEndpoints = (service: Service) => {
  const app = new Hono();
  for (const [name, call] of Object.entries(calls)) {
    app.post(`/identitytoolkit.googleapis.com/v1/accounts:${name}`, async (c) =>
      c.json(call(service, await c.req.json(), c.req.header('x-firebase-locale'))),
    );
  }
  app.post('/identitytoolkit.googleapis.com/v2/accounts:revokeToken', async (c) => {
    const {idToken} = await c.req.json<{idToken: string}>();
    const {rawIds = {}} = accountByIdToken(service, idToken);
    service.appleUsers.delete(rawIds['apple.com'] ?? '');
    return c.json({});
  });
  app.post('/securetoken.googleapis.com/v1/token', async (c) => {
    const form = await c.req.parseBody<{refresh_token: string}>();
    return c.json(renewSession(service, form.refresh_token));
  });
  app.get('/test/oobCodes', (c) => c.json({oobCodes: [...service.codes.values()]}));
  app.onError((error, c) => {
    const code = error instanceof SignInError ? 400 : 500;
    return c.json({error: {code, message: error.message}}, code);
  });
  return app;
};

/** Created at the first start and stored, so that users stay signed in after a restart. */
const signingKey = (state: State) => {
  const keys = state.collection<string>('keys');
  const key = keys.get('signIn') ?? randomBytes(32).toString('hex');
  keys.set('signIn', key);
  return key;
};
