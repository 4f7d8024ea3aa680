import {useEffect, useState} from 'react';
import {useNavigation, usePreventRemove} from '@react-navigation/native';
import {IS_IOS} from '@/core/platformFlags';
import {useIntl} from '@/i18n/IntlProvider';
import {alert} from '@/platform/dialogs';
import {trackingPermission} from '@/platform/tracking';
import type {TrackingStatus} from '@/platform/tracking/types';
import {usePrivacy} from '@/services/privacy/usePrivacy';
import {Explanation, Illustration, PermissionPage} from './PermissionPage';

/** Asks once for consent to analytics. Only an answer closes it. */
export function PrivacyPermissionRequestScreen() {
  const {shouldAskConsent, requestConsent, setAndroidConsentStatus} = usePrivacy();
  const {formatMessage} = useIntl();
  const {goBack} = useNavigation();
  const [hasFailed, setHasFailed] = useState(false);
  const isAsking = shouldAskConsent === true && !hasFailed;

  usePreventRemove(isAsking, doNothing);
  useEffect(() => {
    if (!isAsking) goBack();
  }, [isAsking, goBack]);

  // Close the screen even if the answer can't be stored. The next start asks again.
  const closeAfterFailure = () => setHasFailed(true);
  const showSystemPrompt = () => void requestConsent().catch(closeAfterFailure);
  const storeStatus = (status: TrackingStatus) => () =>
    void setAndroidConsentStatus(status).catch(closeAfterFailure);
  const showOwnPrompt = () =>
    alert(
      formatMessage('app.privacy-consent.android.prompt.title'),
      formatMessage('app.privacy-consent.android.prompt.message'),
      [
        {
          text: formatMessage('app.privacy-consent.android.prompt.allow'),
          onPress: storeStatus('authorized'),
        },
        {
          text: formatMessage('app.privacy-consent.android.prompt.deny'),
          onPress: storeStatus('denied'),
        },
      ],
    );

  return (
    <PermissionPage
      id="PrivacyPermissionRequestScreen"
      onNext={trackingPermission ? showSystemPrompt : showOwnPrompt}
    >
      <Illustration />
      <Explanation
        id={IS_IOS ? 'app.privacy-consent.ios.message' : 'app.privacy-consent.android.message'}
      />
    </PermissionPage>
  );
}

const doNothing = () => {};
