import type {ComponentType, ReactNode} from 'react';
import {createNavigationContainerRef, NavigationContainer} from '@react-navigation/native';
import {render} from '@testing-library/react-native';
import {Provider} from 'react-redux';
import {SWRConfig} from 'swr';
import {isFaultTarget, type Fault} from '../../backend/faults';
import {readClaims} from '../../backend/signIn/tokens';
import {createTestBackend, type TestBackend} from '../../backend/testBackend';
import {setUpClients} from '@/api/clients';
import {initialize} from '@/core/appActions';
import {CONFIGS_FILE_KEY, initialState, type Locale} from '@/core/configs/configsSlice';
import type {Routes} from '@/core/navigation/routes';
import {Stack} from '@/core/navigation/Stack';
import {getNetworkInfo, updateNetworkMode, type NetworkMode} from '@/core/network/networkSlice';
import {useFetchedFlags} from '@/core/remoteFlags';
import {setItem, setSecureItem} from '@/core/storage';
import {INITIAL_OS_LANGUAGE} from '@/i18n/i18nWorkflow';
import {IntlProvider} from '@/i18n/IntlProvider';
import {useI18n} from '@/i18n/useI18n';
import {loadAuth} from '@/platform/auth';
import {createFakeAuth} from '@/platform/auth/fakeAuth';
import {readConnection} from '@/platform/connectivity';
import {externalServices} from '@/platform/externalServices';
import * as settings from '@/platform/settings/inMemory';
import {toast} from '@/ui/toast';
import {AppProviders} from './AppProviders';
import {createStore} from './store';

interface Conditions {
  /** A visitor has no account. */
  as?: 'anna' | 'ben' | 'visitor';
  mode?: NetworkMode;
  /** The app can be in offline mode although the phone is connected. */
  isConnected?: boolean;
  locale?: Locale;
}
interface Options<Name extends keyof Routes> extends Conditions {
  /** The parameters of the first screen. */
  params?: Routes[Name];
  /** Faults of the backend from the start, by operation. */
  faults?: Record<string, Fault>;
}

/**
 * For tests: starts the app with these screens, and opens the first one. A user is signed in, and
 * the mock backend responds. Everything is closed after the test.
 */
export async function openApp<Name extends keyof Routes>(
  screens: Record<Name, ComponentType>,
  {params, faults = {}, ...conditions}: Options<Name> = {},
) {
  const backend = createTestBackend();
  const setFault = (operation: string, fault: Fault) =>
    backend.traffic.setFault(requireOperation(operation), fault);
  for (const [operation, fault] of Object.entries(faults)) setFault(operation, fault);
  const info = jest.spyOn(console, 'info').mockImplementation();
  const store = await start(backend, conditions);
  const logEvent = jest.spyOn(externalServices.analytics, 'logEvent');
  afterTest(() => [logEvent, info].forEach((spy) => spy.mockRestore()));
  return {
    store,
    navigation: show(store, screens, params),
    backend,
    /** From now on, this operation fails or responds late. */
    setFault,
    /** Holds back the next response of this operation until the returned function is called. */
    holdBack: (operation: string, fault?: Fault) =>
      backend.traffic.holdBack(requireOperation(operation), fault),
    /** The requests that the backend received, the oldest first. */
    requests: (operation: string) => backend.traffic.requests(requireOperation(operation)),
    /** The analytics events since the first screen opened. */
    events: () => logEvent.mock.calls,
  };
}

const cleanups: (() => void)[] = [];
const afterTest = (close: () => void) => void cleanups.push(close);
// The testing library has already unmounted the screens.
afterEach(() => {
  cleanups.splice(0).forEach((close) => close());
  toast.hide();
  useFetchedFlags.setState({}, true);
  settings.plain.clear();
  settings.secret.clear();
});

setUpClients();

/** Otherwise, a test with a misspelt operation could pass, because nobody ever requests it. */
const requireOperation = (operation: string) => {
  if (!isFaultTarget(operation)) throw new Error(`There is no operation ${operation}`);
  return operation;
};

/** Starts the app as if it had been used on this phone before. */
async function start(
  backend: TestBackend,
  {as = 'anna', mode = 'ONLINE', isConnected = mode !== 'OFFLINE', locale = 'en'}: Conditions,
) {
  await setSecureItem(CONFIGS_FILE_KEY, JSON.stringify({...initialState, locale}));
  await setItem(INITIAL_OS_LANGUAGE, locale);
  jest.mocked(loadAuth).mockResolvedValue(restoreSignIn(backend, as));
  const type = isConnected ? 'wifi' : 'none';
  jest.mocked(readConnection).mockResolvedValueOnce({type, isConnected});

  const {store, workflowTask} = createStore();
  afterTest(() => workflowTask?.cancel());
  connectToBackend(backend, () => getNetworkInfo(store.getState()).isConnected !== false);
  store.dispatch(updateNetworkMode(mode));
  await store.dispatch(initialize());
  return store;
}

/** Passes all requests directly to the backend: real connections would stay open after the test. */
const connectToBackend = (backend: TestBackend, isConnected: () => boolean) => {
  const network = globalThis.fetch;
  globalThis.fetch = async (...call) => {
    if (!isConnected()) throw new TypeError('Network request failed');
    return backend.fetch(...call);
  };
  afterTest(() => (globalThis.fetch = network));
};

const VISITOR = '0f8fad5b-d9cb-469f-a165-70867728950e';

const restoreSignIn = ({signIn}: TestBackend, name: string) => {
  const account = signIn.findByEmail(`${name}@tarvio.example`);
  const {localId = VISITOR, email = null} = account ?? {};
  return createFakeAuth(
    {uid: localId, isAnonymous: !account, email, displayName: null},
    {
      findUid: (sign) => signIn.findByEmail(sign)?.localId ?? String(readClaims(sign).uid),
      createToken: (uid, provider) => signIn.idToken({uid, provider}),
    },
  );
};

function show(
  store: ReturnType<typeof createStore>['store'],
  screens: Record<string, ComponentType>,
  params?: object,
) {
  // Lets screens update without `act` when a response arrives, as in the app.
  const environment = globalThis as {IS_REACT_ACT_ENVIRONMENT?: boolean};
  environment.IS_REACT_ACT_ENVIRONMENT = false;
  afterTest(() => (environment.IS_REACT_ACT_ENVIRONMENT = true));

  const navigation = createNavigationContainerRef<Routes>();
  render(
    <Provider store={store}>
      <SWRConfig value={{provider: () => new Map()}}>
        <NavigationContainer ref={navigation}>
          <TranslationProvider>
            <AppProviders>
              <Stack.Navigator>
                {Object.entries(screens).map(([name, Screen], index) => (
                  <Stack.Screen
                    key={name}
                    name={name as keyof Routes}
                    initialParams={index ? undefined : params}
                  >
                    {() => <Screen />}
                  </Stack.Screen>
                ))}
              </Stack.Navigator>
            </AppProviders>
          </TranslationProvider>
        </NavigationContainer>
      </SWRConfig>
    </Provider>,
  );
  return navigation;
}

const TranslationProvider = ({children}: {children: ReactNode}) => (
  <IntlProvider {...useI18n()}>{children}</IntlProvider>
);
