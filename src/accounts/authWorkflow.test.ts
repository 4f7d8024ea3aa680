import {initializeAuthDependents} from '@/core/appActions';
import * as auth from '@/core/auth';
import {updateNetworkState} from '@/core/network/networkSlice';
import {errorOf} from '@/core/store/actions';
import {createFakeAuth} from '@/platform/auth/fakeAuth';
import {secureStorage} from '@/platform/settings';
import {setUserID} from '@/services/analytics/analyticsActions';
import {
  anna,
  getAnonymousSignIn,
  noNetwork,
  open,
  start,
  advanceTime,
  holdBack,
  type App,
} from './signIn/testSignIn';

describe('the initialization', () => {
  it('starts an anonymous sign-in for a new user without waiting for it', async () => {
    const service = createFakeAuth();
    const release = holdBack(service.signInAnonymously);
    const {dispatch, uid, token, count} = open(service);
    const started = dispatch(auth.initialize());
    await advanceTime();
    await started;
    expect(uid()).toBeUndefined();

    release();
    await advanceTime();
    expect(uid()).toMatch('visitor');
    expect(token()).toMatch('anonymous');
    expect(count(auth.loginSuccess)).toBe(0);
  });

  it('restores the last user and initializes their dependents once', async () => {
    const {dispatch, uid, token, count, service} = open(createFakeAuth(anna));
    const started = dispatch(auth.initialize());
    await advanceTime();
    await started;
    expect([uid(), token()]).toEqual(['anna', 'anna, custom, token 1']);
    expect(count(initializeAuthDependents)).toBe(1);
    expect(service.signInAnonymously).not.toHaveBeenCalled();
    // The language of its e-mails.
    expect(service.setLanguageCode).toHaveBeenCalledWith('en');
  });

  it.each([
    ['a restart', {...anna, uid: 'visitor', isAnonymous: true}, auth.initialize],
    ['a logout', anna, auth.logout],
  ])('tells analytics the id of the visitor after %s', async (_, user, request) => {
    const {dispatch, dispatched, uid} = await start(createFakeAuth(user));
    void dispatch(request());
    await advanceTime();
    expect(uid()).toMatch('visitor');
    expect(dispatched).toContainEqual(setUserID(uid()!));
  });

  it.each([
    ['the same user', 'anna', 'stored'],
    ['another user', 'ben', undefined],
  ])('offline, uses a stored token only if it belongs to the user: %s', async (_, sub, token) => {
    const stored = {token: 'stored', expirationTime: '2030-01-01', claims: {sub}};
    await secureStorage.set(auth.STORED_TOKENRESULT_KEY, stored);
    const service = createFakeAuth(anna);
    service.getIdTokenResult.mockRejectedValue(noNetwork);
    const app = open(service);
    const started = app.dispatch(auth.initialize());
    await advanceTime();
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
        getAnonymousSignIn(app).mockRejectedValueOnce(noNetwork);
        return advanceTime(20_000);
      },
    ],
  ])('has no user after a failed first sign-in until %s', async (_, recover) => {
    const service = createFakeAuth();
    service.signInAnonymously.mockRejectedValueOnce(noNetwork);
    const app = await start(service);
    expect(app.uid()).toBeUndefined();
    await recover(app);
    await advanceTime();
    expect(app.uid()).toMatch('visitor');
  });

  it('fails if the service reports no user in time, but still uses a late report', async () => {
    const service = createFakeAuth(anna);
    const subscribe = service.onIdTokenChanged.getMockImplementation()!;
    service.onIdTokenChanged.mockImplementationOnce((listener) => {
      setTimeout(() => subscribe(listener), 30_000);
      return () => {};
    });
    const {dispatch, uid} = open(service);
    const started = dispatch(auth.initialize()).catch(errorOf);
    await advanceTime(20_200);
    expect(await started).toEqual(new Error('waitFor: reached maxWaitTime 20000'));
    await advanceTime(10_000);
    expect(uid()).toBe('anna');
  });
});
