import {useFormContext} from 'react-hook-form';
import {useAuth} from '@/core/useAuth';
import {messageId} from '@/i18n/messageIds';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {useLogEventOnRender} from '@/services/analytics/useLogEventOnRender';
import {FormTextInput} from '@/ui/form/formFields';
import {Paragraph} from '@/ui/text/Paragraph';
import {ResetPasswordForm, type ResetPasswordValues} from './forms/accountForms';
import {FormPage} from './forms/FormPage';
import {MainButton} from './forms/MainButton';
import {PasswordResetDone} from './forms/PasswordResetDone';
import {useSubmitForm} from './forms/useSubmitForm';

export const ForgotPasswordEmailScreen = ResetPasswordForm(() => {
  const {getValues} = useFormContext<ResetPasswordValues>();
  const {doResetPasswordRequest} = useAuth();
  const {logEvent} = useAnalytics();
  const {status, send} = useSubmitForm<ResetPasswordValues>('email');
  useLogEventOnRender({eventName: ANALYTICS_EVENT.LOGIN_FORGOT_PASSWORD});

  if (status === 'sent') {
    return (
      <PasswordResetDone
        title="auth.resetPassword.requestSentTitle"
        description="auth.resetPassword.requestSentMessage"
      />
    );
  }
  const request = () => {
    logEvent(ANALYTICS_EVENT.LOGIN_FORGOT_PASSWORD_BUTTON);
    return send(() => doResetPasswordRequest(getValues('email')));
  };
  return (
    <FormPage>
      <Paragraph>{messageId('auth.resetPassword.text')}</Paragraph>
      <FormTextInput
        name="email"
        label="auth.resetPassword.emailInputLabel"
        keyboardType="email-address"
        inputMode="email"
        autoComplete="email"
      />
      <MainButton errorFields={['email']} isLoading={status === 'sending'} onPress={request}>
        {messageId('auth.newPassword.resetPasswordButton')}
      </MainButton>
    </FormPage>
  );
});
