import type {ComponentType} from 'react';
import {createNavigationContainerRef, NavigationContainer} from '@react-navigation/native';
import {act, render} from '@testing-library/react-native';
import {Provider} from 'react-redux';
import {reducer as auth, refreshTokenSuccess, updateUser} from '@/core/auth';
import {reducer as configs, updateConfigsSuccess, type Locale} from '@/core/configs/configsSlice';
import type {Routes} from '@/core/navigation/routes';
import {Stack} from '@/core/navigation/screenTable';
import {reducer as network} from '@/core/network/networkSlice';
import type {Action} from '@/core/store/actions';
import {createRootReducer, createRootWorkflow, createStore} from '@/core/store/createStore';
import {IntlProvider} from '@/i18n/IntlProvider';
import english from '@/i18n/messages/en';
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

  const navigation = createNavigationContainerRef<Routes>();
  render(
    <Provider store={store}>
      <IntlProvider locale="en" messages={english}>
        <NavigationContainer ref={navigation}>
          <Stack.Navigator>
            <Stack.Screen name="tabbarNavigator">{() => null}</Stack.Screen>
            <Stack.Screen name="accountScreen" component={Screen} />
          </Stack.Navigator>
        </NavigationContainer>
      </IntlProvider>
    </Provider>,
  );
  act(() => navigation.navigate('accountScreen', params));
  return {store, sent, signIn, navigation, route: () => navigation.getCurrentRoute()};
}
