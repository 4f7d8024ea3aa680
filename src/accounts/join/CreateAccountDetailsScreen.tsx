import {View} from 'react-native';
import {StackActions, useNavigation} from '@react-navigation/native';
import {useFormContext} from 'react-hook-form';
import {useNavigationParam} from '@/core/navigation/useNavigationParam';
import {SCREENS} from '@/core/screens';
import {messageId} from '@/i18n/messageIds';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useLogEventOnRender} from '@/services/analytics/useLogEventOnRender';
import {FormTextInput} from '@/ui/form/formFields';
import {Paragraph} from '@/ui/text/Paragraph';
import {CreateAccountForm, type CreateAccountValues} from '../forms/accountForms';
import {FormPage} from '../forms/FormPage';
import {MainButton} from '../forms/MainButton';
import {NewPasswordFields} from '../forms/PasswordField';
import {HiddenUsernameField} from '../forms/HiddenUsernameField';
import {keepFirstPassword} from './newcomer';
import {useCreateAccount} from './useCreateAccount';

declare module '@/core/screens' {
  interface RouteParams {
    accountCreateDetailsScreen: {emailAddress: string};
  }
}

export const CreateAccountDetailsScreen = CreateAccountForm(() => {
  const emailAddress = useNavigationParam('emailAddress', '');
  const navigation = useNavigation();
  const {getValues, watch} = useFormContext<CreateAccountValues>();
  const {screenName, password, confirmPassword} = watch();
  const {isLoading, createAccount} = useCreateAccount();
  useLogEventOnRender({eventName: ANALYTICS_EVENT.ONBOARDING_3_USERNAME});

  const submit = async () => {
    const user = {...getValues(), emailAddress, privacyStatement: true};
    const outcome = await createAccount({emailAddress, password: user.password}, user);
    // Don't navigate if the traveller has left this screen meanwhile.
    if (!navigation.isFocused() || outcome === 'notSent') return;
    if (outcome === 'failed') return navigation.navigate(SCREENS.accountCreateFailed);
    if (outcome === 'found') keepFirstPassword(user.password);
    // Replaces this screen, because the details can't be changed any more.
    navigation.dispatch(StackActions.replace(SCREENS.accountCreateSuccess));
  };
  return (
    <FormPage>
      <Paragraph>{messageId('create-account.details.title')}</Paragraph>
      <View className="gap-4">
        <FormTextInput
          name="screenName"
          label="create-account.details.screenname.label"
          placeholder="create-account.details.screenname.placeholder"
          returnKeyType="next"
        />
        <HiddenUsernameField emailAddress={emailAddress} />
        <NewPasswordFields />
      </View>
      <MainButton
        isDisabled={!screenName.trim() || !confirmPassword || confirmPassword !== password}
        isLoading={isLoading}
        onPress={submit}
      >
        {messageId('onboarding.username.button')}
      </MainButton>
    </FormPage>
  );
});
