import {useState} from 'react';
import {Pressable, View} from 'react-native';
import {useFormContext} from 'react-hook-form';
import {useNavigate} from '@/core/navigation/useNavigate';
import {NAVIGATORS, SCREENS} from '@/core/screens';
import {useAuth} from '@/core/useAuth';
import {useIntl} from '@/i18n/IntlProvider';
import {messageId} from '@/i18n/messageIds';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {useLogEventOnRender} from '@/services/analytics/useLogEventOnRender';
import {KochavaTrackingKeys, trackKochavaEvent} from '@/services/attribution';
import {usePrivacy} from '@/services/privacy/usePrivacy';
import {Button} from '@/ui/buttons/Button';
import {Heading} from '@/ui/designSystem/Heading';
import {Text} from '@/ui/designSystem/Text';
import {FormTextInput} from '@/ui/form/formFields';
import {Paragraph} from '@/ui/text/Paragraph';
import {getFailureReason, type FailureReason} from './data/failureReasons';
import {LoginForm, type LoginValues} from './forms/accountForms';
import {FormPage} from './forms/FormPage';
import {MainButton} from './forms/MainButton';
import {PasswordField} from './forms/PasswordField';
import {toFieldError} from './forms/toFieldError';
import {useOpenRedirectTarget} from './signIn/useOpenRedirectTarget';

export const LoginScreen = LoginForm(() => {
  const {formatMessage} = useIntl();
  const {isLoading, logIn} = useEmailLogin();
  const {email, password} = useFormContext<LoginValues>().watch();
  const register = useNavigate(NAVIGATORS.createAccount);
  const recoverPassword = useNavigate(SCREENS.resetPasswordEnterEmail);
  useLogEventOnRender({eventName: ANALYTICS_EVENT.ONBOARDING_SIGNIN});
  return (
    <FormPage id="SocialLoginScreen">
      <Heading size="xl" className="font-semibold">
        {formatMessage('auth.login.title')}
      </Heading>
      <View className="gap-4">
        <FormTextInput
          name="email"
          label="auth.login.emailInputLabel"
          keyboardType="email-address"
          inputMode="email"
          autoComplete="email"
          returnKeyType="next"
          testProps={{id: 'emailInput'}}
        />
        <PasswordField
          name="password"
          label="auth.login.passwordInputLabel"
          testProps={{id: 'passwordInput'}}
        />
      </View>
      <View className="flex-row flex-wrap items-center gap-x-6 gap-y-3">
        <MainButton
          isDisabled={!email || !password}
          isLoading={isLoading}
          testProps={{id: 'loginButton'}}
          onPress={logIn}
        >
          {messageId('auth.login.loginButton')}
        </MainButton>
        <Pressable role="link" className="min-h-11 justify-center" onPress={recoverPassword}>
          <Text underline>{formatMessage('auth.login.forgotPassword')}</Text>
        </Pressable>
      </View>
      <View className="mt-auto gap-3">
        <Paragraph>{messageId('auth.login.createAccountMessage')}</Paragraph>
        <Button kind="secondary" shape="pill" isDisabled={isLoading} onPress={register}>
          {messageId('auth.login.createAccountButton')}
        </Button>
      </View>
    </FormPage>
  );
});

const passwordErrors: readonly FailureReason[] = ['auth/invalid-credential', 'auth/wrong-password'];

function useEmailLogin() {
  const [isLoading, setIsLoading] = useState(false);
  const {getValues, setError, clearErrors} = useFormContext<LoginValues>();
  const openRedirectTarget = useOpenRedirectTarget();
  const {doLoginEmailPassword} = useAuth();
  const {logEvent} = useAnalytics();
  const {trackingStatus} = usePrivacy();

  const logIn = async () => {
    trackKochavaEvent(KochavaTrackingKeys.LOGIN, trackingStatus);
    logEvent(ANALYTICS_EVENT.LOGIN_WITH_EMAIL);
    setIsLoading(true);
    clearErrors();
    const {email, password} = getValues();
    try {
      await doLoginEmailPassword(email, password);
      openRedirectTarget();
    } catch (failure) {
      const reason = getFailureReason(failure);
      setError(passwordErrors.includes(reason) ? 'password' : 'email', toFieldError(reason));
    }
    setIsLoading(false);
  };
  return {isLoading, logIn};
}
