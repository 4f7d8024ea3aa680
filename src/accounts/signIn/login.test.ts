import {initializeAuthDependents} from '@/core/appActions';
import * as auth from '@/core/auth';
import {errorOf} from '@/core/store/actions';
import {mergeUsers} from '@/services/customerio/customerioActions';
import {
  exchangeToken,
  logInAsBen,
  open,
  start,
  getPasswordSignIn,
  holdBack,
  advanceTime,
  getTokenRequest,
  type App,
  type Step,
} from './testSignIn';

describe('a sign-in', () => {
  it('merges the anonymous user, after the token with the roles has arrived', async () => {
    const {dispatch, uid, token, dispatched} = await start();
    const visitor = uid();
    await dispatch(logInAsBen());
    expect(uid()).toBe('ben');
    expect(token()).toMatch('custom');
    expect(dispatched.at(-1)?.type).toBe(String(auth.loginSuccess));
    await advanceTime();
    const types = dispatched.map(({type}) => type);
    const expected = [auth.refreshTokenSuccess, initializeAuthDependents, mergeUsers].map(String);
    expect([...new Set(types.filter((type) => expected.includes(type)))]).toEqual(expected);
    expect(dispatched).toContainEqual(
      expect.objectContaining({anonymousId: visitor, userId: 'ben'}),
    );
  });

  it('is not replaced by the anonymous user of a slow start', async () => {
    const app = open();
    const release = holdBack(getPasswordSignIn(app));
    const login = app.dispatch(logInAsBen());
    void app.dispatch(auth.initialize());
    await advanceTime();
    release();
    await login;
    expect(app.uid()).toBe('ben');
  });

  const refusal = Object.assign(new Error('refused'), {code: 'auth/wrong-password'});
  const unsupported = new Error('Unsupported authentication method');
  it.each<[string, (app: App) => jest.Mock, Step, Error]>([
    ['the password is wrong', getPasswordSignIn, ({dispatch}) => dispatch(logInAsBen()), refusal],
    ['the exchange fails', () => exchangeToken, ({dispatch}) => dispatch(logInAsBen()), refusal],
    [
      'the method is not supported',
      getTokenRequest,
      ({dispatch}) => dispatch(auth.login(auth.LOGIN_METHOD.CREDENTIAL, {})),
      unsupported,
    ],
  ])('fails immediately and changes nothing if %s', async (_, failing, logIn, error) => {
    const app = await start();
    const before = [app.uid(), app.token()];
    failing(app).mockRejectedValueOnce(refusal);
    expect(await Promise.resolve(logIn(app)).catch(errorOf)).toEqual(error);
    expect([app.uid(), app.token()]).toEqual(before);
  });

  it('rejects with the error if the token cannot be read, and logs no token', async () => {
    const app = await start();
    getTokenRequest(app).mockRejectedValue(refusal);
    const failure = await Promise.resolve(app.dispatch(logInAsBen())).catch(errorOf);
    expect(failure).toBe(refusal);
    expect(JSON.stringify(jest.mocked(console.error).mock.calls)).not.toContain('tokenResult');
  });
});
