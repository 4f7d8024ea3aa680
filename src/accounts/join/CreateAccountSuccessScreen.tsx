import {useState} from 'react';
import success from '@/assets/images/illustrations/success.png';
import {log} from '@/core/log';
import {errorOf} from '@/core/store/actions';
import {useAuth} from '@/core/useAuth';
import {useIntl} from '@/i18n/IntlProvider';
import {messageId} from '@/i18n/messageIds';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useLogEventOnRender} from '@/services/analytics/useLogEventOnRender';
import {Button} from '@/ui/buttons/Button';
import {toast} from '@/ui/toast';
import {getFailureReason, getReasonMessage} from '../data/failureReasons';
import {useOpenRedirectTarget} from '../signIn/useOpenRedirectTarget';
import {useNewcomer} from './newcomer';
import {ResultPage} from './ResultPage';

/** The account exists, but the traveller has to press the button to log in. */
export function CreateAccountSuccessScreen() {
  const newcomer = useNewcomer('password');
  const [isLoading, setIsLoading] = useState(false);
  const openRedirectTarget = useOpenRedirectTarget();
  const {doLoginEmailPassword} = useAuth();
  const {formatMessage} = useIntl();
  useLogEventOnRender({eventName: ANALYTICS_EVENT.ONBOARDING_4_SUCCESS});

  const logIn = async () => {
    if (!newcomer?.password || isLoading) return;
    setIsLoading(true);
    toast.hide();
    try {
      await doLoginEmailPassword(newcomer.emailAddress, newcomer.password);
      openRedirectTarget();
    } catch (failure) {
      log.error('Error on handlePressLogin', errorOf(failure));
      const message = getReasonMessage(getFailureReason(failure));
      toast.show({type: 'error', text1: formatMessage(message)});
    }
    setIsLoading(false);
  };
  return (
    <ResultPage
      title="create-account.success.title"
      text={
        newcomer?.hasFirstPassword
          ? 'create-account.success.text.first-password'
          : 'create-account.success.text'
      }
      picture={success}
    >
      <Button kind="ctaPrimary" shape="squircle" size="large" isLoading={isLoading} onPress={logIn}>
        {messageId('create-account.success.button.login')}
      </Button>
    </ResultPage>
  );
}
