import {View} from 'react-native';
import {useFormContext} from 'react-hook-form';
import {useNavigationParam} from '@/core/navigation/useNavigationParam';
import {useAuth} from '@/core/useAuth';
import {messageId} from '@/i18n/messageIds';
import {Paragraph} from '@/ui/text/Paragraph';
import {ResetPasswordForm, type ResetPasswordValues} from './forms/accountForms';
import {FormPage} from './forms/FormPage';
import {MainButton} from './forms/MainButton';
import {NewPasswordFields} from './forms/PasswordField';
import {PasswordResetDone} from './forms/PasswordResetDone';
import {useSubmitForm} from './forms/useSubmitForm';

declare module '@/core/screens' {
  interface RouteParams {
    /** The one-time code comes with the link in the e-mail. */
    newPasswordScreen: {oobCode?: string} | undefined;
  }
}

export const NewPasswordScreen = ResetPasswordForm(() => {
  const code = useNavigationParam('oobCode', '');
  const {getValues} = useFormContext<ResetPasswordValues>();
  const {doSetNewPasswordRequest} = useAuth();
  const {status, send} = useSubmitForm<ResetPasswordValues>('confirmPassword');

  if (status === 'sent') {
    return (
      <PasswordResetDone
        title="auth.newPassword.requestSuccessTitle"
        description="auth.newPassword.requestSuccessMessage"
      />
    );
  }
  return (
    <FormPage>
      <Paragraph>{messageId('auth.newPassword.text')}</Paragraph>
      <View className="gap-4">
        <NewPasswordFields />
      </View>
      <MainButton
        errorFields={['password', 'confirmPassword']}
        isLoading={status === 'sending'}
        onPress={() => send(() => doSetNewPasswordRequest(code, getValues('password')))}
      >
        {messageId('auth.newPassword.resetPasswordButton')}
      </MainButton>
    </FormPage>
  );
});
