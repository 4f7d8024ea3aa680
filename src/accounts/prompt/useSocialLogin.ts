import {useState} from 'react';
import {useNavigation} from '@react-navigation/native';
import {log} from '@/core/log';
import {useDispatch} from '@/core/store/hooks';
import {useAuth} from '@/core/useAuth';
import {useIntl} from '@/i18n/IntlProvider';
import type {MessageId} from '@/i18n/messageIds';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {KochavaTrackingKeys, trackKochavaEvent} from '@/services/attribution';
import {usePrivacy} from '@/services/privacy/usePrivacy';
import {toast} from '@/ui/toast';
import {getAuthErrorMessage} from '../forms/getAuthErrorMessage';
import {useChooseUsername} from '../join/useChooseUsername';
import {getRefusalMessage, validateEmailAddress} from '../users';
import {introductions, type Introduction} from './introductions';

export type SocialProvider = keyof typeof introductions;

const events = {
  google: ANALYTICS_EVENT.LOGIN_WITH_GOOGLE,
  apple: ANALYTICS_EVENT.LOGIN_WITH_APPLE,
};

/**
 * Signs in with Google or Apple. If there is no account yet, it opens the step that creates one.
 */
export function useSocialLogin(provider: SocialProvider) {
  const [isBusy, setIsBusy] = useState(false);
  const enter = useEnter();
  const {logEvent} = useAnalytics();
  const {trackingStatus} = usePrivacy();
  const {formatMessage} = useIntl();

  const logIn = async () => {
    toast.hide();
    logEvent(events[provider]);
    trackKochavaEvent(KochavaTrackingKeys.LOGIN, trackingStatus);
    const introduction = await introductions[provider]().catch((error: unknown) => {
      log.error(`Error, ${provider} sign-in failed`, error);
      toast.show({type: 'error', text1: formatMessage('error.general')});
    });
    if (!introduction) return;
    setIsBusy(true);
    await enter(introduction);
    setIsBusy(false);
  };
  return {isBusy, logIn};
}

function useEnter() {
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const {doLoginSocialWithCredential} = useAuth();
  const {formatMessage} = useIntl();
  const chooseUsername = useChooseUsername();

  /** The backend can't look up accounts. It only tells whether an address is free. */
  const findAccount = (email: string) =>
    dispatch(validateEmailAddress(email)).then(
      () => 'none' as const,
      (failure) => (getRefusalMessage(failure) === 'error.general' ? 'unknown' : 'exists'),
    );

  const tell = (message: MessageId) => toast.show({type: 'error', text1: formatMessage(message)});

  return async ({email, socialCredential}: Introduction) => {
    const account = await findAccount(email);
    // Stop if the traveller has left this screen meanwhile.
    if (!navigation.isFocused()) return;
    if (account === 'none') return chooseUsername(email, socialCredential);
    if (account === 'unknown') return tell('error.general');
    try {
      // `useLeaveWhenSignedIn` then closes the prompt.
      await doLoginSocialWithCredential(socialCredential);
    } catch (failure) {
      log.error('Error: doLoginSocialWithCredential', failure);
      tell(getAuthErrorMessage(failure));
    }
  };
}
