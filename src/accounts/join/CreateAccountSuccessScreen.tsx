import {useState} from 'react';
import {useNavigation} from '@react-navigation/native';
import success from '@/assets/images/illustrations/success.png';
import {log} from '@/core/log';
import {useAuthRedirect} from '@/core/navigation/AuthRedirectContext';
import type {NavigationHandle} from '@/core/navigation/levels';
import {errorOf} from '@/core/store/actions';
import {useAuth} from '@/core/useAuth';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useLogEventOnRender} from '@/services/analytics/useLogEventOnRender';
import {Button} from '@/ui/buttons/Button';
import {useNewcomer} from './newcomer';
import {ResultPage} from './ResultPage';

/** The account exists, but nobody is signed in with it before they say so. */
export function CreateAccountSuccessScreen() {
  const newcomer = useNewcomer('password');
  const [isLoading, setIsLoading] = useState(false);
  const navigation = useNavigation<NavigationHandle & {isFocused(): boolean}>();
  const {navigateToRedirect} = useAuthRedirect();
  const {doLoginEmailPassword} = useAuth();
  useLogEventOnRender({eventName: ANALYTICS_EVENT.ONBOARDING_4_SUCCESS});

  const logIn = async () => {
    if (!newcomer?.password) return;
    setIsLoading(true);
    try {
      await doLoginEmailPassword(newcomer.emailAddress, newcomer.password);
      // Who went elsewhere meanwhile stays there.
      if (navigation.isFocused()) navigateToRedirect(navigation);
    } catch (failure) {
      log.error('Error on handlePressLogin', errorOf(failure));
    }
    setIsLoading(false);
  };
  return (
    <ResultPage
      title="create-account.success.title"
      text="create-account.success.text"
      picture={success}
    >
      <Button kind="ctaPrimary" shape="squircle" size="large" isLoading={isLoading} onPress={logIn}>
        create-account.success.button.login
      </Button>
    </ResultPage>
  );
}
