import {useState} from 'react';
import {useNavigation} from '@react-navigation/native';
import {useOneAtATime} from '@/core/hooks/useOneAtATime';
import {log} from '@/core/log';
import {useDispatch} from '@/core/store/hooks';
import {useAuth} from '@/core/useAuth';
import {useIntl} from '@/i18n/IntlProvider';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {KochavaTrackingKeys, trackKochavaEvent} from '@/services/attribution';
import {usePrivacy} from '@/services/privacy/usePrivacy';
import {toast} from '@/ui/toast';
import {useLoadErrorMessageId} from '@/ui/useLoadErrorMessageId';
import {getFailureReason, getReasonMessage, type FailureReason} from '../data/failureReasons';
import {useChooseUsername} from '../join/useChooseUsername';
import {validateEmailAddress} from '../users';
import {providerSignIns, type ProviderIdentity} from './providerSignIns';

export type SocialProvider = keyof typeof providerSignIns;

const events = {
  google: ANALYTICS_EVENT.LOGIN_WITH_GOOGLE,
  apple: ANALYTICS_EVENT.LOGIN_WITH_APPLE,
};

/**
 * Signs in with Google or Apple. If there is no account yet, it opens the step that creates one.
 */
export function useSocialLogin(provider: SocialProvider) {
  const [isBusy, setIsBusy] = useState(false);
  const signInOrCreateAccount = useSignInOrCreateAccount();
  const {logEvent} = useAnalytics();
  const {trackingStatus} = usePrivacy();
  const {formatMessage} = useIntl();
  const providerError = useLoadErrorMessageId();

  // The spinner only shows after the provider's dialog, so a double tap would open that twice.
  const logIn = useOneAtATime(async () => {
    toast.hide();
    logEvent(events[provider]);
    trackKochavaEvent(KochavaTrackingKeys.LOGIN, trackingStatus);
    const identity = await providerSignIns[provider]().catch((error: unknown) => {
      log.error(`Error, ${provider} sign-in failed`, error);
      toast.show({type: 'error', text1: formatMessage(providerError)});
    });
    if (!identity) return;
    setIsBusy(true);
    await signInOrCreateAccount(identity);
    setIsBusy(false);
  });
  return {isBusy, logIn};
}

function useSignInOrCreateAccount() {
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const {doLoginSocialWithCredential} = useAuth();
  const {formatMessage} = useIntl();
  const chooseUsername = useChooseUsername();

  /** The backend can't look up accounts. It only tells whether an address is free. */
  const checkAddress = (email: string) =>
    dispatch(validateEmailAddress(email)).then(() => 'free' as const, getFailureReason);

  const showError = (reason: FailureReason) =>
    toast.show({type: 'error', text1: formatMessage(getReasonMessage(reason))});

  return async ({email, socialCredential}: ProviderIdentity) => {
    const result = await checkAddress(email);
    // Stop if the traveller has left this screen meanwhile.
    if (!navigation.isFocused()) return;
    if (result === 'free') return chooseUsername(email, socialCredential);
    if (result !== 'emailTaken') return showError(result);
    try {
      // `useCloseWhenSignedIn` then closes the prompt.
      await doLoginSocialWithCredential(socialCredential);
    } catch (failure) {
      log.error('Error: doLoginSocialWithCredential', failure);
      showError(getFailureReason(failure));
    }
  };
}
