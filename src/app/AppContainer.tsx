import {useEffect, useState, type ReactNode} from 'react';
import {StatusBar, View} from 'react-native';
import {ErrorBoundary} from 'react-error-boundary';
import {GestureHandlerRootView} from 'react-native-gesture-handler';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {BookingSettingsContextProvider} from '@/bookings/BookingSettingsContext';
import {useApp} from '@/core/appActions';
import {useAfterFirstPicture} from '@/core/hooks/useAfterFirstPicture';
import {log} from '@/core/log';
import {AppContextProvider} from '@/core/navigation/AppContext';
import {AuthRedirectContextProvider} from '@/core/navigation/AuthRedirectContext';
import {ScreenTableProvider} from '@/core/navigation/screenTable';
import {DialogHost} from '@/platform/dialogs';
import {keyboard} from '@/platform/keyboard';
import {outside} from '@/platform/outside';
import {useCIOEmailTracking} from '@/services/emailTracking/useCIOEmailTracking';
import {useValidateVersion} from '@/services/useValidateVersion';
import {StatusCard} from '@/ui/StatusCard';
import {ToastHost} from '@/ui/toast';
import {useFirstRunNavigation} from './firstRun/useFirstRunNavigation';
import {usePushQuestion} from './firstRun/usePushQuestion';
import {useLaterScreens} from './navigators/later';
import {RootStackNavigator} from './navigators/RootStackNavigator';
import {screens} from './navigators/screens';

export function AppContainer() {
  const isInitialized = useAppStart();
  useFirstRunNavigation(isInitialized);
  usePushQuestion();
  useLaterScreens(isInitialized);
  useCIOEmailTracking();
  return (
    <GestureHandlerRootView>
      <ErrorBoundaryProvider>
        <keyboard.Provider>
          <AppContextProvider>
            <AuthRedirectContextProvider>
              <BookingSettingsContextProvider>
                <ScreenTableProvider value={screens}>
                  {/* For screens without one of their own: Android would write white on white. */}
                  <StatusBar barStyle="dark-content" />
                  <RootStackNavigator />
                </ScreenTableProvider>
              </BookingSettingsContextProvider>
            </AuthRedirectContextProvider>
            <Messages />
          </AppContextProvider>
        </keyboard.Provider>
      </ErrorBoundaryProvider>
    </GestureHandlerRootView>
  );
}

/** Nothing is said in the first moment. */
function Messages() {
  const isDue = useAfterFirstPicture();
  return (
    isDue && (
      <>
        <ToastHost />
        <DialogHost />
      </>
    )
  );
}

/** Starts the domains and checks the version. Stays false for good when the traveller has to update first. */
function useAppStart() {
  const {doInitialize} = useApp();
  const {validateVersion} = useValidateVersion();
  const [isInitialized, setIsInitialized] = useState(false);
  useEffect(() => {
    doInitialize()
      .then(validateVersion)
      .catch((failure) => log.error('AppContainer', failure?.error ?? failure))
      .finally(() => setIsInitialized(true));
  }, [doInitialize, validateVersion]);
  return isInitialized;
}

/** Shows a notice in place of the whole app when drawing it fails. Only a restart leads back. */
const ErrorBoundaryProvider = ({children}: {children: ReactNode}) => (
  <ErrorBoundary
    FallbackComponent={Failure}
    onError={(error) => {
      log.error('ErrorBoundary => onError', error);
      outside.crashes.capture(error);
    }}
  >
    {children}
  </ErrorBoundary>
);

function Failure() {
  const {top} = useSafeAreaInsets();
  return (
    <View className="flex-1 bg-white" style={{paddingTop: top}}>
      <StatusCard type="error" title="error.general" addTopPadding={false} style={{margin: 16}} />
    </View>
  );
}
