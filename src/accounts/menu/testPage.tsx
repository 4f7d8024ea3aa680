import type {ComponentType} from 'react';
import {act} from '@testing-library/react-native';
import {Provider} from 'react-redux';
import {reducer as auth, refreshTokenSuccess, updateUser} from '@/core/auth';
import {reducer as configs, updateConfigsSuccess, type Locale} from '@/core/configs/configsSlice';
import {reducer as network} from '@/core/network/networkSlice';
import type {Action} from '@/core/store/actions';
import {createRootReducer, createRootWorkflow, createStore} from '@/core/store/createStore';
import {openStack} from '@/ui/testStack';
import {authWorkflow} from '../authWorkflow';

type Options = {params?: object; locale?: Locale};

/** For tests: the screen lies over the tabs, and Anna is signed in. */
export function openAsAnna(Screen: ComponentType, {params, locale = 'en'}: Options = {}) {
  const sent: Action[] = [];
  const {store} = createStore({
    reducer: createRootReducer({auth, configs, network}),
    workflow: createRootWorkflow({authWorkflow}),
    middlewares: [
      () => (next) => (action) => {
        sent.push(action as Action);
        return next(action);
      },
    ],
  });
  const signIn = (uid: string) => {
    store.dispatch(updateUser({uid, isAnonymous: false, email: null, displayName: null}));
    const tokenResult = {token: uid, expirationTime: '', signInProvider: null, claims: {sub: uid}};
    store.dispatch(refreshTokenSuccess(tokenResult, true, false));
  };
  store.dispatch(updateConfigsSuccess({locale}));
  signIn('anna');

  const navigation = openStack({tabbarNavigator: () => null, accountScreen: Screen}, (stack) => (
    <Provider store={store}>{stack}</Provider>
  ));
  act(() => navigation.navigate('accountScreen', params));
  return {store, sent, signIn, navigation, route: () => navigation.getCurrentRoute()};
}
