import {initializeAuthDependents} from '@/core/appActions';
import * as auth from '@/core/auth';
import {errorOf} from '@/core/store/actions';
import {mergeUsers} from '@/services/customerio/customerioActions';
import {
  exchangeToken,
  asBen,
  open,
  start,
  byPassword,
  hold,
  pass,
  readToken,
  type App,
  type Act,
} from './testSignIn';

describe('a sign-in', () => {
  it('takes the visitor along, and tells others when the token with the roles is there', async () => {
    const {dispatch, uid, token, sent} = await start();
    const visitor = uid();
    await dispatch(asBen());
    expect(uid()).toBe('ben');
    expect(token()).toMatch('custom');
    expect(sent.at(-1)?.type).toBe(String(auth.loginSuccess));
    await pass();
    const types = sent.map(({type}) => type);
    const expected = [auth.refreshTokenSuccess, initializeAuthDependents, mergeUsers].map(String);
    expect([...new Set(types.filter((type) => expected.includes(type)))]).toEqual(expected);
    expect(sent).toContainEqual(expect.objectContaining({anonymousId: visitor, userId: 'ben'}));
  });

  it('is not ended by the visitor that a slow start brings', async () => {
    const app = open();
    const answer = hold(byPassword(app));
    const login = app.dispatch(asBen());
    void app.dispatch(auth.initialize());
    await pass();
    answer();
    await login;
    expect(app.uid()).toBe('ben');
  });

  const refusal = Object.assign(new Error('refused'), {code: 'auth/wrong-password'});
  const unsupported = new Error('Unsupported authentication method');
  it.each<[string, (app: App) => jest.Mock, Act, Error]>([
    ['the password is wrong', byPassword, ({dispatch}) => dispatch(asBen()), refusal],
    ['the exchange fails', () => exchangeToken, ({dispatch}) => dispatch(asBen()), refusal],
    [
      'nobody can',
      readToken,
      ({dispatch}) => dispatch(auth.login(auth.LOGIN_METHOD.CREDENTIAL, {})),
      unsupported,
    ],
  ])('fails at once and changes nothing when %s', async (_, failing, logIn, error) => {
    const app = await start();
    const before = [app.uid(), app.token()];
    failing(app).mockRejectedValueOnce(refusal);
    expect(await Promise.resolve(logIn(app)).catch(errorOf)).toEqual(error);
    expect([app.uid(), app.token()]).toEqual(before);
  });

  it('says plainly that the token could not be read, and logs none', async () => {
    const app = await start();
    readToken(app).mockRejectedValue(refusal);
    const failure = await Promise.resolve(app.dispatch(asBen())).catch(errorOf);
    expect(failure).toBe(refusal);
    expect(JSON.stringify(jest.mocked(console.error).mock.calls)).not.toContain('tokenResult');
  });
});
