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
import {getRejectionMessage, validateEmailAddress} from '../users';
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

  const logIn = async () => {
    toast.hide();
    logEvent(events[provider]);
    trackKochavaEvent(KochavaTrackingKeys.LOGIN, trackingStatus);
    const identity = await providerSignIns[provider]().catch((error: unknown) => {
      log.error(`Error, ${provider} sign-in failed`, error);
      toast.show({type: 'error', text1: formatMessage('error.general')});
    });
    if (!identity) return;
    setIsBusy(true);
    await signInOrCreateAccount(identity);
    setIsBusy(false);
  };
  return {isBusy, logIn};
}

function useSignInOrCreateAccount() {
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const {doLoginSocialWithCredential} = useAuth();
  const {formatMessage} = useIntl();
  const chooseUsername = useChooseUsername();

  /** The backend can't look up accounts. It only tells whether an address is free. */
  const findAccount = (email: string) =>
    dispatch(validateEmailAddress(email)).then(
      () => 'none' as const,
      (failure) => (getRejectionMessage(failure) === 'error.general' ? 'unknown' : 'exists'),
    );

  const showError = (message: MessageId) =>
    toast.show({type: 'error', text1: formatMessage(message)});

  return async ({email, socialCredential}: ProviderIdentity) => {
    const account = await findAccount(email);
    // Stop if the traveller has left this screen meanwhile.
    if (!navigation.isFocused()) return;
    if (account === 'none') return chooseUsername(email, socialCredential);
    if (account === 'unknown') return showError('error.general');
    try {
      // `useCloseWhenSignedIn` then closes the prompt.
      await doLoginSocialWithCredential(socialCredential);
    } catch (failure) {
      log.error('Error: doLoginSocialWithCredential', failure);
      showError(getAuthErrorMessage(failure));
    }
  };
}
