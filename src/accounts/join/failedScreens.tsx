import {StackActions, useNavigation} from '@react-navigation/native';
import failed from '@/assets/images/illustrations/failed.png';
import {SCREENS} from '@/core/screens';
import {messageId} from '@/i18n/messageIds';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useLogEventOnRender} from '@/services/analytics/useLogEventOnRender';
import {Button} from '@/ui/buttons/Button';
import {ResultPage} from './ResultPage';

export const CreateAccountFailedScreen = createFailedScreen(SCREENS.accountCreate);
export const CreateAccountUsernameFailedScreen = createFailedScreen(SCREENS.accountCreateUsername);

/** Goes back instead of opening the step again, so that it keeps the values that were entered. */
function createFailedScreen(step: string) {
  return function FailedScreen() {
    const navigation = useNavigation();
    useLogEventOnRender({eventName: ANALYTICS_EVENT.ONBOARDING_4_FAILED});
    return (
      <ResultPage
        title="create-account.failed.title"
        text="create-account.failed.text"
        picture={failed}
      >
        <Button
          kind="ctaPrimary"
          shape="squircle"
          size="large"
          onPress={() => navigation.dispatch(StackActions.popTo(step))}
        >
          {messageId('create-account.failed.button')}
        </Button>
      </ResultPage>
    );
  };
}
