import type {ReactNode} from 'react';
import {StatusBar, View} from 'react-native';
import {ErrorBoundary} from 'react-error-boundary';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {BookingSettingsContextProvider} from '@/bookings/BookingSettingsContext';
import {log} from '@/core/log';
import {AppContextProvider} from '@/core/navigation/AppContext';
import {AuthRedirectContextProvider} from '@/core/navigation/AuthRedirectContext';
import {DialogHost} from '@/platform/dialogs';
import {GestureRoot} from '@/platform/gestures';
import {keyboard} from '@/platform/keyboard';
import {externalServices} from '@/platform/externalServices';
import {AfterFirstRender} from '@/ui/AfterFirstRender';
import {StatusCard} from '@/ui/StatusCard';
import {ToastHost} from '@/ui/toast';

/** The providers around all screens. Those for store, navigation and texts are in `App.tsx`. */
export const AppProviders = ({children}: {children: ReactNode}) => (
  <GestureRoot>
    <ErrorBoundaryProvider>
      <keyboard.Provider>
        <AppContextProvider>
          <AuthRedirectContextProvider>
            <BookingSettingsContextProvider>
              {/* For screens that don't set it: Android would show white icons on white. */}
              <StatusBar barStyle="dark-content" />
              {children}
            </BookingSettingsContextProvider>
          </AuthRedirectContextProvider>
          {/* Toasts and dialogs aren't needed for the first screen. */}
          <AfterFirstRender>
            <ToastHost />
            <DialogHost />
          </AfterFirstRender>
        </AppContextProvider>
      </keyboard.Provider>
    </ErrorBoundaryProvider>
  </GestureRoot>
);

/**
 * If rendering fails, shows an error notice instead of the whole app. Only a restart removes it.
 */
const ErrorBoundaryProvider = ({children}: {children: ReactNode}) => (
  <ErrorBoundary
    FallbackComponent={Failure}
    onError={(error) => {
      log.error('ErrorBoundary => onError', error);
      externalServices.crashes.capture(error);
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
