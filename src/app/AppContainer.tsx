import {useEffect, useState} from 'react';
import {useApp} from '@/core/appActions';
import {LazyComponentsProvider} from '@/core/lazyComponents';
import {log} from '@/core/log';
import {useRefetchJourneysAfterSignIn} from '@/journeys/useRefetchJourneysAfterSignIn';
import {usePrefetchJourneys} from '@/journeys/usePrefetchJourneys';
import {useCIOEmailTracking} from '@/services/emailTracking/useCIOEmailTracking';
import {useValidateVersion} from '@/services/useValidateVersion';
import {AppProviders} from './AppProviders';
import {useFirstRunNavigation} from './firstRun/useFirstRunNavigation';
import {useOpenPushPermissionRequest} from './firstRun/useOpenPushPermissionRequest';
import {useDeepLinks} from './links/useDeepLinks';
import {DeferredWork, lazyComponents, useLoadDeferredScreens} from './navigators/DeferredScreen';
import {RootStackNavigator} from './navigators/RootStackNavigator';

export function AppContainer() {
  const isInitialized = useAppStart();
  useFirstRunNavigation(isInitialized);
  useOpenPushPermissionRequest();
  useLoadDeferredScreens(isInitialized);
  usePrefetchJourneys(isInitialized);
  useRefetchJourneysAfterSignIn();
  useDeepLinks();
  useCIOEmailTracking();
  return (
    <AppProviders>
      <LazyComponentsProvider value={lazyComponents}>
        <RootStackNavigator />
      </LazyComponentsProvider>
      <DeferredWork />
    </AppProviders>
  );
}

/** Initializes the app and checks its version. Stays false if the traveller has to update first. */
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
