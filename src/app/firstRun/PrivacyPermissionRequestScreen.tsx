import {useEffect} from 'react';
import {StackActions, useNavigation} from '@react-navigation/native';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {IS_IOS} from '@/core/platformFlags';
import {NAVIGATORS} from '@/core/screens';
import {useIntl} from '@/i18n/IntlProvider';
import {alert} from '@/platform/dialogs';
import {systemTracking} from '@/platform/tracking';
import type {TrackingStatus} from '@/platform/tracking/types';
import {usePrivacy} from '@/services/privacy/usePrivacy';
import {Explanation, Illustration, QuestionPage} from './QuestionPage';

/** Asks once whether the app may measure how it is used. It gives way to the tabs, so no way back leads here. */
export function PrivacyPermissionRequestScreen() {
  const {shouldAskConsent, requestConsent, setAndroidConsentStatus} = usePrivacy();
  const {formatMessage} = useIntl();
  const navigation = useNavigation();
  const leave = useStableCallback(() => navigation.dispatch(StackActions.replace(NAVIGATORS.tab)));

  useEffect(() => {
    if (!shouldAskConsent) leave();
  }, [shouldAskConsent, leave]);

  // An answer that cannot be kept must not lock anybody out: the next start asks again.
  const askSystem = () => void requestConsent().catch(leave);
  const keep = (status: TrackingStatus) => () => void setAndroidConsentStatus(status).catch(leave);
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
