import {put, takeEvery} from 'typed-redux-saga';
import {postV1CreateCustomToken} from '@/api/apiV2';
import * as auth from '@/core/auth';
import {reducer as configs} from '@/core/configs/configsSlice';
import {reducer as network} from '@/core/network/networkSlice';
import type {Action, ActionOf, AnyActionCreator} from '@/core/store/actions';
import {createRootReducer, createRootWorkflow, createStore} from '@/core/store/createStore';
import {deleteAllPackages} from '@/offline/offlineSlice';
import {loadAuth} from '@/platform/auth';
import {createFakeAuth} from '@/platform/auth/fakeAuth';
import * as settings from '@/platform/settings/inMemory';
import {mergeUsers} from '@/services/customerio/customerioActions';
import {authWorkflow} from '../authWorkflow';

// Mocks the backend, which exchanges any token for a custom token of the same user.
jest.mock('@/api/apiV2', () => ({postV1CreateCustomToken: jest.fn()}));
export const exchangeToken = jest.fn(async (idToken: string) => idToken.split(',')[0]);
const mockExchange = async ({auth: idToken}: {auth: string}) => ({
  data: await exchangeToken(idToken),
});

export const anna = {
  uid: 'anna',
  isAnonymous: false,
  email: 'anna@tarvio.example',
  displayName: 'Anna',
};
const {EMAIL_PASSWORD, CUSTOM_TOKEN} = auth.LOGIN_METHOD;
export const noNetwork = new Error('auth/network-request-failed');
export const password = 'Camper-2030';
export const logInAsBen = () => auth.login(EMAIL_PASSWORD, {email: 'ben@tarvio.example', password});
export const logInAsCarla = () => auth.login(CUSTOM_TOKEN, {customToken: 'carla'});

/** Creates a store with only the sign-in workflow, and records all actions. */
export const open = (service = createFakeAuth()) => {
  jest.mocked(loadAuth).mockResolvedValue(service);
  const dispatched: Action[] = [];
  const {store} = createStore({
    reducer: createRootReducer({auth: auth.reducer, configs, network}),
    workflow: createRootWorkflow({authWorkflow, countries, mockMergeWorkflow}),
    middlewares: [
      () => (next) => (action) => {
        dispatched.push(action as Action);
        return next(action);
      },
    ],
  });
  store.subscribe(() => {
    const {user, tokenResult} = auth.getAuth(store.getState());
    if (tokenResult && tokenResult.claims.sub !== user?.uid)
      mismatchedTokens.push(tokenResult.token);
  });
  const {dispatch} = store;
  return {
    dispatch,
    service,
    uid: () => auth.getId(store.getState()),
    token: () => auth.getIdToken(store.getState()),
    count: (creator: AnyActionCreator) =>
      dispatched.filter(({type}) => type === String(creator)).length,
    dispatched,
  };
};
function* countries() {
  yield* takeEvery(
    String(deleteAllPackages),
    function* ({resolve}: ActionOf<typeof deleteAllPackages>) {
      yield* put(resolve());
    },
  );
}

/** Mocks the request that adds a visitor's journeys to the account. */
export const merge = jest.fn(async (_visitor: {anonymousId: string; proof?: string}) => {});
function* mockMergeWorkflow() {
  yield* takeEvery(String(mergeUsers), function* (action: ActionOf<typeof mergeUsers>) {
    const {anonymousId, proof, resolve, reject} = action;
    yield merge({anonymousId, proof}).then(resolve, reject);
  });
}

/** Tokens that were in the store together with another user. There must never be one. */
const mismatchedTokens: string[] = [];

export const start = async (service = createFakeAuth()) => {
  const app = open(service);
  void app.dispatch(auth.initialize());
  await advanceTime();
  app.dispatched.length = 0;
  return app;
};
export const advanceTime = (ms = 100) => jest.advanceTimersByTimeAsync(ms);

export type App = Awaited<ReturnType<typeof start>>;
export type Step = (app: App) => unknown;
export const getPasswordSignIn = ({service}: App) =>
  service.signInWithEmailAndPassword as jest.Mock;
export const getCustomTokenSignIn = ({service}: App) => service.signInWithCustomToken as jest.Mock;
export const getAnonymousSignIn = ({service}: App) => service.signInAnonymously as jest.Mock;
export const getTokenRequest = ({service}: App) => service.getIdTokenResult as jest.Mock;

/** Delays the response to the next call until the returned function is called. */
export const holdBack = (call: jest.Mock) => {
  const respond = call.getMockImplementation()!;
  let release = () => {};
  const isReleased = new Promise<void>((resolve) => (release = resolve));
  call.mockImplementationOnce(async (...args: unknown[]) => {
    const result: unknown = await respond(...args);
    await isReleased;
    return result;
  });
  return release;
};

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'error').mockImplementation();
  jest.spyOn(console, 'info').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
  jest.mocked(postV1CreateCustomToken).mockImplementation(mockExchange as never);
  settings.plain.clear();
  settings.secret.clear();
  merge.mockClear();
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
  const found = mismatchedTokens.splice(0);
  if (found.length) throw new Error(`Tokens beside another user: ${found.join('; ')}`);
});
