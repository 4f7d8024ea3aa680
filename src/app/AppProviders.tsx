import type {ReactNode} from 'react';
import {StatusBar, View} from 'react-native';
import {ErrorBoundary} from 'react-error-boundary';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {BookingSettingsContextProvider} from '@/bookings/BookingSettingsContext';
import {log} from '@/core/log';
import {AppContextProvider} from '@/core/navigation/AppContext';
import {AuthRedirectContextProvider} from '@/core/navigation/AuthRedirectContext';
import {ScreenTableProvider, type ScreenTable} from '@/core/navigation/screenTable';
import {DialogHost} from '@/platform/dialogs';
import {GestureRoot} from '@/platform/gestures';
import {keyboard} from '@/platform/keyboard';
import {outside} from '@/platform/outside';
import {AfterFirstPicture} from '@/ui/AfterFirstPicture';
import {StatusCard} from '@/ui/StatusCard';
import {ToastHost} from '@/ui/toast';

/** What every screen finds around it. Store, navigation and texts stand further out. */
export const AppProviders = ({screens, children}: {screens: ScreenTable; children: ReactNode}) => (
  <GestureRoot>
    <ErrorBoundaryProvider>
      <keyboard.Provider>
        <AppContextProvider>
          <AuthRedirectContextProvider>
            <BookingSettingsContextProvider>
              <ScreenTableProvider value={screens}>
                {/* For screens without one of their own: Android would write white on white. */}
                <StatusBar barStyle="dark-content" />
                {children}
              </ScreenTableProvider>
            </BookingSettingsContextProvider>
          </AuthRedirectContextProvider>
          {/* Nothing is said in the first moment. */}
          <AfterFirstPicture>
            <ToastHost />
            <DialogHost />
          </AfterFirstPicture>
        </AppContextProvider>
      </keyboard.Provider>
    </ErrorBoundaryProvider>
  </GestureRoot>
);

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
