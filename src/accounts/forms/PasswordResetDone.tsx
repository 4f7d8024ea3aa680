import {StackActions, useNavigation} from '@react-navigation/native';
import {SCREENS} from '@/core/screens';
import type {MessageId} from '@/i18n/messageIds';
import {messageId} from '@/i18n/messageIds';
import {Button} from '@/ui/buttons/Button';
import {StatusCard} from '@/ui/StatusCard';
import {FormPage} from './FormPage';

type Props = {title: MessageId; description: MessageId};

/** Replaces a form after its request has succeeded, and leads to the login. */
export function PasswordResetDone({title, description}: Props) {
  const navigation = useNavigation();
  return (
    <FormPage>
      <StatusCard type="success" title={title} description={description} addTopPadding={false} />
      <Button
        kind="ctaPrimary"
        shape="squircle"
        onPress={() => navigation.dispatch(StackActions.popTo(SCREENS.login))}
      >
        {messageId('auth.resetPassword.toLoginButton')}
      </Button>
    </FormPage>
  );
}
