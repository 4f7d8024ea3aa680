import {useState} from 'react';
import {View} from 'react-native';
import {useNavigation} from '@react-navigation/native';
import {useFormContext} from 'react-hook-form';
import {useDispatch} from '@/core/store/hooks';
import {SCREENS} from '@/core/screens';
import {useIntl} from '@/i18n/IntlProvider';
import {messageId, dynamicId} from '@/i18n/messageIds';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useLogEventOnRender} from '@/services/analytics/useLogEventOnRender';
import {Heading} from '@/ui/designSystem/Heading';
import {Text} from '@/ui/designSystem/Text';
import {FieldError} from '@/ui/form/FieldError';
import {FormTextInput} from '@/ui/form/formFields';
import {getFailureReason, type FailureReason} from '../data/failureReasons';
import {CreateAccountForm, type CreateAccountValues} from '../forms/accountForms';
import {FormPage} from '../forms/FormPage';
import {MainButton} from '../forms/MainButton';
import {toFieldError} from '../forms/toFieldError';
import {validateEmailAddressWithApiLayerAndMendix} from '../users';
import {evaluateEmailCheck} from './evaluateEmailCheck';
import {mayHaveAccount} from './newcomer';
import {PrivacyStatement} from './PrivacyStatement';

export const CreateAccountScreen = CreateAccountForm(() => {
  const {formatMessage} = useIntl();
  const {emailAddress, privacyStatement} = useFormContext<CreateAccountValues>().watch();
  const {isLoading, suggestion, checkEmail} = useEmailCheck();
  useLogEventOnRender({eventName: ANALYTICS_EVENT.ONBOARDING_2_WELCOME});
  return (
    <FormPage>
      <View className="gap-2">
        <Heading size="xl" className="font-semibold">
          {formatMessage('create-account.title')}
        </Heading>
        <Text>
          <Text weight="semibold">{formatMessage('create-account.subtitle.bold')}</Text>
          {formatMessage('create-account.subtitle')}
        </Text>
      </View>
      <View>
        <FormTextInput
          name="emailAddress"
          label="create-account.email.label"
          placeholder="create-account.email.placeholder"
          keyboardType="email-address"
          inputMode="email"
          autoComplete="email"
        />
        {suggestion && (
          <FieldError
            message={dynamicId(
              formatMessage('create-account.suggest.rewrite.email', {email: suggestion}),
            )}
          />
        )}
      </View>
      <PrivacyStatement />
      <MainButton
        errorFields={['emailAddress']}
        isDisabled={!emailAddress || !privacyStatement}
        isLoading={isLoading}
        onPress={checkEmail}
      >
        {messageId('onboarding.welcome.button')}
      </MainButton>
    </FormPage>
  );
});

function useEmailCheck() {
  const [isLoading, setIsLoading] = useState(false);
  const [suggestion, setSuggestion] = useState<string>();
  const {getValues, setError, clearErrors} = useFormContext<CreateAccountValues>();
  const navigation = useNavigation();
  const dispatch = useDispatch();

  const checkEmail = async () => {
    setIsLoading(true);
    const emailAddress = getValues('emailAddress');
    const showError = (reason: FailureReason) => setError('emailAddress', toFieldError(reason));
    clearErrors('emailAddress');
    try {
      const {result} = await dispatch(validateEmailAddressWithApiLayerAndMendix(emailAddress));
      const decision = evaluateEmailCheck(result, !!suggestion);
      if (decision === 'suggest') setSuggestion(result.did_you_mean);
      else if (emailAddress !== suggestion) setSuggestion(undefined);
      if (decision === 'refuse') showError('emailInvalid');
      // Don't navigate if the traveller has left this screen meanwhile.
      if (decision === 'accept' && navigation.isFocused()) {
        navigation.navigate(SCREENS.accountCreateDetails, {emailAddress});
      }
    } catch (failure) {
      const reason = getFailureReason(failure);
      const isOwnAccount = reason === 'emailTaken' && mayHaveAccount(emailAddress);
      if (isOwnAccount) navigation.navigate(SCREENS.accountCreateSuccess);
      else showError(reason);
    }
    setIsLoading(false);
  };
  return {isLoading, suggestion, checkEmail};
}
