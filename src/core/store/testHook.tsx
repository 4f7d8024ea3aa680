import type {ReactNode} from 'react';
import {act, renderHook} from '@testing-library/react-native';
import {Provider} from 'react-redux';
import {SWRConfig} from 'swr';
import {loadAuth} from '@/platform/auth';
import {createFakeAuth} from '@/platform/auth/fakeAuth';
import {RequestCache} from '@/platform/requestCache';
import {reducer as auth, refreshTokenSuccess, updateUser} from '../auth';
import {reducer as configs, updateConfigsSuccess, type Locale} from '../configs/configsSlice';
import {reducer as network, updateNetworkMode, type NetworkMode} from '../network/networkSlice';
import type {Action} from './actions';
import {
  createRootReducer,
  createRootWorkflow,
  createStore,
  type ReducerMap,
  type WorkflowMap,
} from './createStore';

/** Leaves no timers running after the test. */
const requestCacheOptions = {
  loadingTimeout: 0,
  dedupingInterval: 0,
  errorRetryCount: 0,
};

/** For tests: a store with these slices and workflows, and a component that calls `useTested`. */
export const testHook = <Value,>(
  slices: ReducerMap[string][],
  workflows: WorkflowMap,
  useTested: () => Value,
) => {
  const {store} = createStore({
    reducer: createRootReducer(
      {auth, configs, network},
      Object.fromEntries(slices.map((slice) => [String(slice), slice])),
    ),
    workflow: createRootWorkflow(workflows),
  });
  const dispatch = (...actions: Action[]) => act(() => actions.forEach(store.dispatch));
  const wrapper = ({children}: {children: ReactNode}) => (
    <Provider store={store}>
      <RequestCache>
        <SWRConfig value={requestCacheOptions}>{children}</SWRConfig>
      </RequestCache>
    </Provider>
  );
  return {
    dispatch,
    getState: () => store.getState(),
    /** Resolves with the success action. */
    request: <A extends Action>(action: A) =>
      Promise.resolve(act(async () => store.dispatch(action))),
    setLocale: (locale: Locale) => dispatch(updateConfigsSuccess({locale})),
    setNetworkMode: (mode: NetworkMode) => dispatch(updateNetworkMode(mode)),
    signIn: (uid: string, token = uid) => {
      jest.mocked(loadAuth).mockResolvedValue({...createFakeAuth(), getIdToken: async () => token});
      dispatch(
        updateUser({uid, isAnonymous: false, email: null, displayName: null}),
        refreshTokenSuccess(
          {token, expirationTime: '', signInProvider: 'custom', claims: {}},
          true,
          false,
        ),
      );
    },
    show: () => renderHook(useTested, {wrapper}).result,
  };
};
