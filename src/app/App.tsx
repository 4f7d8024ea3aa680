import '../global.css';
import {memo, useEffect, useLayoutEffect, useRef, useState} from 'react';
import {Dimensions, LogBox} from 'react-native';
import {NavigationContainer, type NavigationContainerRef} from '@react-navigation/native';
import {initialWindowMetrics, SafeAreaProvider} from 'react-native-safe-area-context';
import {Provider} from 'react-redux';
import {SWRConfig} from 'swr';
import {log} from '@/core/log';
import type {Routes} from '@/core/navigation/routes';
import {restoreFetchedFlags} from '@/core/remoteFlags';
import {NAVIGATORS} from '@/core/screens';
import {fetchMessagesEarly, predictLocale} from '@/i18n/fetchMessagesEarly';
import {IntlProvider} from '@/i18n/IntlProvider';
import {useI18n} from '@/i18n/useI18n';
import {preloadMap} from '@/map/preloadMap';
import {externalServices} from '@/platform/externalServices';
import {RequestCache} from '@/platform/requestCache';
import {shell} from '@/platform/shell';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {loadFonts} from '@/ui/loadFonts';
import {AppContainer} from './AppContainer';
import {linking} from './links/linking';
import {theme} from './navigators/theme';
import {createStore} from './store';

LogBox.ignoreAllLogs();
const fonts = loadFonts();
const firstLocale = predictLocale();
void fetchMessagesEarly(firstLocale);
preloadMap(firstLocale);
void restoreFetchedFlags();

/** Browsers have no `initialWindowMetrics`, and without any, the first render would be delayed. */
const metrics = initialWindowMetrics ?? {
  insets: {top: 0, right: 0, bottom: 0, left: 0},
  frame: {x: 0, y: 0, ...Dimensions.get('window')},
};

export const App = externalServices.crashes.wrap(
  memo(() => (
    <SafeAreaProvider initialMetrics={metrics}>
      <AppWithStore />
    </SafeAreaProvider>
  )),
);

function AppWithStore() {
  const [store, setStore] = useState<ReturnType<typeof createStore>['store']>();
  // An effect, because React may render several times before it mounts, and each store starts the
  // app. Not a layout effect, so that browsers have the texts before the first render.
  useEffect(() => {
    const next = createStore();
    // oxlint-disable-next-line react/set-state-in-effect
    setStore(next.store);
    // Android may destroy the activity and create it again while the JavaScript code keeps running.
    return () => next.workflowTask?.cancel();
  }, []);
  return (
    store && (
      <Provider store={store}>
        <RequestCache>
          <SWRConfig value={requestCacheOptions}>
            <AppWithIntl />
          </SWRConfig>
        </RequestCache>
      </Provider>
    )
  );
}

// SWR itself logs nothing, not even programming errors in functions that fetch data.
const requestCacheOptions = {
  onError: (error: unknown) => log.warn('Fetching data failed:', error),
};

function AppWithIntl() {
  const {locale, messages} = useI18n();
  const {logRoute} = useAnalytics();
  const navigation = useRef<NavigationContainerRef<Routes>>(null);
  const lastScreen = useRef<string>(undefined);
  const getScreen = () => navigation.current?.getCurrentRoute()?.name;

  return (
    <NavigationContainer
      ref={navigation}
      theme={theme}
      linking={linking}
      documentTitle={{
        formatter: (options) => (options?.title ? `${options.title} · Tarvio` : 'Tarvio'),
      }}
      onReady={() => {
        lastScreen.current = getScreen();
      }}
      onStateChange={() => {
        const screen = getScreen();
        // Until a navigator has mounted, it is itself the current route.
        if (!screen || isNavigator(screen) || screen === lastScreen.current) return;
        logRoute(screen);
        lastScreen.current = screen;
      }}
    >
      <IntlProvider locale={locale} messages={messages}>
        <AppContainer />
        {messages && <HideSplash />}
      </IntlProvider>
    </NavigationContainer>
  );
}

const isNavigator = (name: string) => name.endsWith('Navigator') || name === NAVIGATORS.mainSearch;

/**
 * Hides the splash screen when texts and fonts have loaded. Earlier, message ids would be visible.
 */
function HideSplash() {
  // A layout effect runs before `useAppStart`, so the first screen is visible before that work.
  useLayoutEffect(() => void fonts.then(shell.hideSplash), []);
  return null;
}
