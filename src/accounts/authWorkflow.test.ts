import {initializeAuthDependents} from '@/core/appActions';
import * as auth from '@/core/auth';
import {updateNetworkState} from '@/core/network/networkSlice';
import {errorOf} from '@/core/store/actions';
import {createFakeAuth} from '@/platform/auth/fakeAuth';
import {secret} from '@/platform/settings';
import {anna, anonymously, noNetwork, open, start, pass, hold, type App} from './signIn/testSignIn';

describe('the start', () => {
  it('signs a new visitor in anonymously, without waiting for it', async () => {
    const service = createFakeAuth();
    const answer = hold(service.signInAnonymously);
    const {dispatch, uid, token, count} = open(service);
    const started = dispatch(auth.initialize());
    await pass();
    await started;
    expect(uid()).toBeUndefined();

    answer();
    await pass();
    expect(uid()).toMatch('visitor');
    expect(token()).toMatch('anonymous');
    expect(count(auth.loginSuccess)).toBe(0);
  });

  it('goes on with the account of the last time, and starts its dependents once', async () => {
    const {dispatch, uid, token, count, service} = open(createFakeAuth(anna));
    const started = dispatch(auth.initialize());
    await pass();
    await started;
    expect([uid(), token()]).toEqual(['anna', 'anna, custom, token 1']);
    expect(count(initializeAuthDependents)).toBe(1);
    expect(service.signInAnonymously).not.toHaveBeenCalled();
  });

  it.each([
    ['their own', 'anna', 'stored'],
    ["somebody else's", 'ben', undefined],
  ])('without a network takes the stored token if it is %s', async (_, sub, token) => {
    const stored = {token: 'stored', expirationTime: '2030-01-01', claims: {sub}};
    await secret.set(auth.STORED_TOKENRESULT_KEY, stored);
    const service = createFakeAuth(anna);
    service.getIdTokenResult.mockRejectedValue(noNetwork);
    const app = open(service);
    const started = app.dispatch(auth.initialize());
    await pass();
    await started;
    expect([app.uid(), app.token()]).toEqual(['anna', token]);
    expect(app.count(initializeAuthDependents)).toBe(1);
  });

  it.each<[string, (app: App) => unknown]>([
    [
      'the connection returns',
      ({dispatch}) => dispatch(updateNetworkState({type: 'wifi', isConnected: true})),
    ],
    [
      'the service has recovered',
      (app) => {
        anonymously(app).mockRejectedValueOnce(noNetwork);
        return pass(20_000);
      },
    ],
  ])('has nobody where the first sign-in fails, until %s', async (_, recover) => {
    const service = createFakeAuth();
    service.signInAnonymously.mockRejectedValueOnce(noNetwork);
    const app = await start(service);
    expect(app.uid()).toBeUndefined();
    await recover(app);
    await pass();
    expect(app.uid()).toMatch('visitor');
  });

  it('fails when the service never reports, and still follows a late report', async () => {
    const service = createFakeAuth(anna);
    const subscribe = service.onIdTokenChanged.getMockImplementation()!;
    service.onIdTokenChanged.mockImplementationOnce((listener) => {
      setTimeout(() => subscribe(listener), 30_000);
      return () => {};
    });
    const {dispatch, uid} = open(service);
    const started = dispatch(auth.initialize()).catch(errorOf);
    await pass(20_200);
    expect(await started).toEqual(new Error('waitFor: reached maxWaitTime 20000'));
    await pass(10_000);
    expect(uid()).toBe('anna');
  });
});
