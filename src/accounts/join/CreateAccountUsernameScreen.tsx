import {useState} from 'react';
import {useNavigation} from '@react-navigation/native';
import {useFormContext} from 'react-hook-form';
import {log} from '@/core/log';
import {SCREENS} from '@/core/screens';
import {errorOf} from '@/core/store/actions';
import {useAuth} from '@/core/useAuth';
import {messageId} from '@/i18n/messageIds';
import type {SocialCredential} from '@/platform/auth/types';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {useLogEventOnRender} from '@/services/analytics/useLogEventOnRender';
import {FormTextInput} from '@/ui/form/formFields';
import {Paragraph} from '@/ui/text/Paragraph';
import {CreateAccountForm, type CreateAccountValues} from '../forms/accountForms';
import {FormPage} from '../forms/FormPage';
import {MainButton} from '../forms/MainButton';
import {useOpenRedirectTarget} from '../signIn/useOpenRedirectTarget';
import {generateRandomPassword} from './generateRandomPassword';
import {useNewcomer} from './newcomer';
import {useCreateAccount} from './useCreateAccount';

/** The only step to create an account with Google or Apple: choosing a screen name. */
export const CreateAccountUsernameScreen = CreateAccountForm(() => {
  const {isLoading, join} = useCreateSocialAccount();
  useLogEventOnRender({eventName: ANALYTICS_EVENT.SCREEN_USERNAME_CREATE_ACCOUNT});
  return (
    <FormPage>
      <Paragraph>{messageId('create-account.username.title')}</Paragraph>
      <FormTextInput
        name="screenName"
        label="create-account.details.screenname.label"
        placeholder="create-account.details.screenname.placeholder"
      />
      <MainButton errorFields={['screenName']} isLoading={isLoading} onPress={join}>
        {messageId('create-account.button.next-step')}
      </MainButton>
    </FormPage>
  );
});

function useCreateSocialAccount() {
  const newcomer = useNewcomer('socialCredential');
  const [isSigningIn, setIsSigningIn] = useState(false);
  const {isLoading, createAccount} = useCreateAccount();
  const {getValues} = useFormContext<CreateAccountValues>();
  const navigation = useNavigation();
  const openRedirectTarget = useOpenRedirectTarget();
  const {doLoginSocialWithCredential} = useAuth();
  const {logEvent} = useAnalytics();

  // Don't navigate if the traveller has left this screen meanwhile.
  const openFailedScreen = () => {
    if (navigation.isFocused()) navigation.navigate(SCREENS.accountUsernameCreateFailed);
  };

  const signIn = async (socialCredential: SocialCredential) => {
    setIsSigningIn(true);
    try {
      await doLoginSocialWithCredential(socialCredential);
      log.info('app:: signed in');
      openRedirectTarget();
    } catch (failure) {
      log.error('app:: error', errorOf(failure));
      openFailedScreen();
    }
    setIsSigningIn(false);
  };

  const join = async () => {
    if (!newcomer?.socialCredential) return;
    const {emailAddress, socialCredential} = newcomer;
    const password = generateRandomPassword(16);
    const user = {...getValues(), emailAddress, password, confirmPassword: password};
    const outcome = await createAccount(newcomer, user);
    if (outcome === 'created') logEvent(ANALYTICS_EVENT.SCREEN_USERNAME_CREATE_ACCOUNT_SUCCESS);
    if (outcome === 'created' || outcome === 'found') await signIn(socialCredential);
    if (outcome === 'failed') {
      logEvent(ANALYTICS_EVENT.SCREEN_USERNAME_CREATE_ACCOUNT_FAILED);
      openFailedScreen();
    }
  };
  return {isLoading: isLoading || isSigningIn, join};
}
