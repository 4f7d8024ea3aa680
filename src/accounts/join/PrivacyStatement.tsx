import {View} from 'react-native';
import {useFormContext} from 'react-hook-form';
import {useIntl} from '@/i18n/IntlProvider';
import {Text} from '@/ui/designSystem/Text';
import {FormCheckbox} from '@/ui/form/formFields';
import {TextLink} from '@/ui/text/TextLink';
import type {CreateAccountValues} from '../forms/accountForms';
import {useOpenPrivacyPolicy} from './useOpenPrivacyPolicy';

/** The checkbox for the consent, with a link to the privacy policy. */
export function PrivacyStatement() {
  const {formatMessage} = useIntl();
  const {getValues, setValue} = useFormContext<CreateAccountValues>();
  const openPrivacyPolicy = useOpenPrivacyPolicy();
  const toggle = () =>
    setValue('privacyStatement', !getValues('privacyStatement'), {shouldDirty: true});
  return (
    <View className="flex-row">
      <FormCheckbox
        name="privacyStatement"
        aria-label={formatMessage('create-account.link.terms').replace(/<.*?>/g, '')}
      />
      <Text size="sm" className="shrink" onPress={toggle}>
        {formatMessage('create-account.link.terms', {
          'privacy-link': (run) => (
            <TextLink className="underline" onPress={openPrivacyPolicy}>
              {run}
            </TextLink>
          ),
        })}
      </Text>
    </View>
  );
}
