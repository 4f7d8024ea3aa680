import {useEffect, useState} from 'react';
import {useNavigation, usePreventRemove} from '@react-navigation/native';
import {IS_IOS} from '@/core/platformFlags';
import {useIntl} from '@/i18n/IntlProvider';
import {alert} from '@/platform/dialogs';
import {systemTracking} from '@/platform/tracking';
import type {TrackingStatus} from '@/platform/tracking/types';
import {usePrivacy} from '@/services/privacy/usePrivacy';
import {Explanation, Illustration, QuestionPage} from './QuestionPage';

/** Asks once for consent to analytics. Only an answer closes it. */
export function PrivacyPermissionRequestScreen() {
  const {shouldAskConsent, requestConsent, setAndroidConsentStatus} = usePrivacy();
  const {formatMessage} = useIntl();
  const {goBack} = useNavigation();
  const [isGivenUp, setIsGivenUp] = useState(false);
  const isAsking = shouldAskConsent === true && !isGivenUp;

  usePreventRemove(isAsking, stay);
  useEffect(() => {
    if (!isAsking) goBack();
  }, [isAsking, goBack]);

  // Close the screen even if the answer can't be stored. The next start asks again.
  const giveUp = () => setIsGivenUp(true);
  const askSystem = () => void requestConsent().catch(giveUp);
  const keep = (status: TrackingStatus) => () => void setAndroidConsentStatus(status).catch(giveUp);
  const ask = () =>
    alert(
      formatMessage('app.privacy-consent.android.prompt.title'),
      formatMessage('app.privacy-consent.android.prompt.message'),
      [
        {
          text: formatMessage('app.privacy-consent.android.prompt.allow'),
          onPress: keep('authorized'),
        },
        {text: formatMessage('app.privacy-consent.android.prompt.deny'), onPress: keep('denied')},
      ],
    );

  return (
    <QuestionPage id="PrivacyPermissionRequestScreen" onNext={systemTracking ? askSystem : ask}>
      <Illustration />
      <Explanation
        id={IS_IOS ? 'app.privacy-consent.ios.message' : 'app.privacy-consent.android.message'}
      />
    </QuestionPage>
  );
}

const stay = () => {};
