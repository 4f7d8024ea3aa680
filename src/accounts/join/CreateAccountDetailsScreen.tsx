import {View} from 'react-native';
import {StackActions, useNavigation} from '@react-navigation/native';
import {useFormContext} from 'react-hook-form';
import {useNavigationParam} from '@/core/navigation/useNavigationParam';
import {SCREENS} from '@/core/screens';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useLogEventOnRender} from '@/services/analytics/useLogEventOnRender';
import {FormPasswordInput, FormTextInput} from '@/ui/form/formFields';
import {Paragraph} from '@/ui/text/Paragraph';
import {CreateAccountForm, type CreateAccountValues} from '../forms/accountForms';
import {FormPage} from '../forms/FormPage';
import {MainButton} from '../forms/MainButton';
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
    // Who went elsewhere meanwhile stays there.
    if (!navigation.isFocused() || outcome === 'notAsked') return;
    if (outcome === 'failed') navigation.navigate(SCREENS.accountCreateFailed);
    // No way back to details that can no longer be changed.
    else navigation.dispatch(StackActions.replace(SCREENS.accountCreateSuccess));
  };
  return (
    <FormPage>
      <Paragraph>create-account.details.title</Paragraph>
      <View className="gap-4">
        <FormTextInput
          name="screenName"
          label="create-account.details.screenname.label"
          placeholder="create-account.details.screenname.placeholder"
          returnKeyType="next"
        />
        <FormPasswordInput
          name="password"
          style={evenlySpaced}
          label="create-account.details.password.label"
          autoComplete="new-password"
          returnKeyType="next"
        />
        <FormPasswordInput
          name="confirmPassword"
          style={evenlySpaced}
          label="create-account.details.password.confirm.label"
          autoComplete="new-password"
        />
      </View>
      <MainButton
        isDisabled={!screenName || !confirmPassword || confirmPassword !== password || isLoading}
        isLoading={isLoading}
        onPress={submit}
      >
        onboarding.username.button
      </MainButton>
    </FormPage>
  );
});

/** The gap around them is enough. */
const evenlySpaced = {marginBottom: 0};
