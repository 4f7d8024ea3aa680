import {getIdToken, getTokenResult, getUser, initialize, reducer as auth} from '@/core/auth';
import {initializeAuthDependents} from '@/core/appActions';
import {reducer as configs} from '@/core/configs/configsSlice';
import {NetworkMode, updateNetworkMode} from '@/core/network/networkSlice';
import {errorOf, type Action} from '@/core/store/actions';
import type {RootState} from '@/core/store/draftReducer';
import {createRootReducer, createRootWorkflow, createStore} from '@/core/store/createStore';
import {loadAuth} from '@/platform/auth';
import {createFakeAuth} from '@/platform/auth/fakeAuth';
import {authWorkflow} from './authWorkflow';

const anna = {uid: 'anna', isAnonymous: false, email: 'anna@example.com', displayName: 'Anna'};

/** The store with nothing but the sign-in, and what was asked of the dependents. */
const start = (service = createFakeAuth()) => {
  jest.mocked(loadAuth).mockResolvedValue(service);
  const tokensOfDependents: (string | undefined)[] = [];
  const {store} = createStore({
    reducer: createRootReducer({auth, configs}),
    workflow: createRootWorkflow({authWorkflow}),
    middlewares: [
      (api) => (next) => (action) => {
        const {type} = action as Action;
        if (type === String(initializeAuthDependents)) {
          tokensOfDependents.push(getIdToken(api.getState()));
        }
        return next(action);
      },
    ],
  });
  const read = <Value>(selector: (state: RootState) => Value) => selector(store.getState());
  return {dispatch: store.dispatch, read, service, tokensOfDependents};
};

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'error').mockImplementation();
});
afterEach(() => jest.useRealTimers());
const pass = (ms = 100) => jest.advanceTimersByTimeAsync(ms);

it('signs a new visitor in anonymously, without holding up the start', async () => {
  const {dispatch, read, service} = start();
  const signIn = service.signInAnonymously.getMockImplementation()!;
  service.signInAnonymously.mockImplementationOnce(async () => {
    await new Promise((resolve) => setTimeout(resolve, 1000));
    await signIn();
  });
  const started = dispatch(initialize());
  await pass();
  await started;
  expect(read(getUser)).toBeNull();

  await pass(1000);
  expect(read(getUser)).toMatchObject({uid: 'new visitor', isAnonymous: true});
  expect(read(getTokenResult)).toMatchObject({signInProvider: 'anonymous'});
});

it('goes on with the user of the last time, and starts what depends on an account once its token is there', async () => {
  const {dispatch, read, service, tokensOfDependents} = start(createFakeAuth(anna));
  const started = dispatch(initialize());
  await pass();
  await started;
  expect(read(getUser)).toEqual(anna);
  expect(tokensOfDependents).toEqual(['anna, renewed 0 times']);
  expect(service.signInAnonymously).not.toHaveBeenCalled();
});

it('starts without a user while the service is down', async () => {
  const {dispatch, read, service} = start();
  service.signInAnonymously.mockRejectedValueOnce(new Error('auth/network-request-failed'));
  const started = dispatch(initialize());
  await pass();
  await started;
  expect(read(getUser)).toBeNull();
});

it('fails to start when the service never reports, and still follows a late report', async () => {
  const {dispatch, read, service} = start();
  let report: Parameters<typeof service.onIdTokenChanged>[0] = () => {};
  service.onIdTokenChanged.mockImplementationOnce((listener) => {
    report = listener;
    return () => {};
  });
  const started = dispatch(initialize()).catch(errorOf);
  await pass(20_200);
  expect(await started).toEqual(new Error('waitFor: reached maxWaitTime 20000'));

  report(anna);
  await pass();
  expect(read(getUser)).toEqual(anna);
});

it('renews the token once for each change of the network mode, then starts the dependents anew', async () => {
  const {dispatch, read, service, tokensOfDependents} = start(createFakeAuth(anna));
  void dispatch(initialize());
  await pass();
  service.getIdTokenResult.mockClear();
  tokensOfDependents.length = 0;

  dispatch(updateNetworkMode(NetworkMode.OFFLINE));
  await pass();
  const forced = service.getIdTokenResult.mock.calls.filter(([isForced]) => isForced);
  expect(forced).toHaveLength(1);
  expect(read(getIdToken)).toBe('anna, renewed 1 times');
  expect(tokensOfDependents).toEqual(['anna, renewed 1 times']);
});

it('keeps the last token when a renewal fails, and starts the dependents all the same', async () => {
  const {dispatch, read, service, tokensOfDependents} = start(createFakeAuth(anna));
  void dispatch(initialize());
  await pass();
  tokensOfDependents.length = 0;

  service.getIdTokenResult.mockRejectedValueOnce(new Error('auth/network-request-failed'));
  dispatch(updateNetworkMode(NetworkMode.OFFLINE));
  await pass();
  expect(read(getIdToken)).toBe('anna, renewed 0 times');
  expect(tokensOfDependents).toEqual(['anna, renewed 0 times']);
});

it('asks for a new token when the old one expires', async () => {
  const {dispatch, service} = start(createFakeAuth(anna));
  const HOUR = 3_600_000;
  const token = {token: 'one', signInProvider: 'custom', claims: {}};
  const expirationTime = new Date(Date.now() + HOUR).toUTCString();
  service.getIdTokenResult.mockResolvedValue({...token, expirationTime});
  void dispatch(initialize());
  await pass(HOUR - 2000);
  expect(service.getIdTokenResult).toHaveBeenCalledTimes(1);
  await pass(2000);
  expect(service.getIdTokenResult).toHaveBeenCalledTimes(2);
});
