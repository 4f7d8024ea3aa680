import {useEffect, useState} from 'react';
import {useApp} from '@/core/appActions';
import {log} from '@/core/log';
import {useRefetchJourneysAfterSignIn} from '@/journeys/useRefetchJourneysAfterSignIn';
import {usePrefetchJourneys} from '@/journeys/usePrefetchJourneys';
import {useCIOEmailTracking} from '@/services/emailTracking/useCIOEmailTracking';
import {useValidateVersion} from '@/services/useValidateVersion';
import {AppProviders} from './AppProviders';
import {useFirstRunNavigation} from './firstRun/useFirstRunNavigation';
import {useOpenPushPermissionRequest} from './firstRun/useOpenPushPermissionRequest';
import {useDeepLinks} from './links/useDeepLinks';
import {DeferredWork, useLoadDeferredScreens} from './navigators/createDeferredScreens';
import {RootStackNavigator} from './navigators/RootStackNavigator';
import {screens} from './navigators/screens';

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
    <AppProviders screens={screens}>
      <RootStackNavigator />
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
