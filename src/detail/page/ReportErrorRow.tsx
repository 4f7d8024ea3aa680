import {View} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import {TRButton} from '@/ui/buttons/TRButton';
import {Text} from '@/ui/designSystem/Text';

/** Whoever finds a mistake on the page can propose a change. */
export function ReportErrorRow({onPress}: {onPress: () => void}) {
  const {formatMessage} = useIntl();
  return (
    <View className="flex-row flex-wrap items-center justify-end gap-2 rounded-[20px] bg-white py-3 pr-3 pl-4">
      <Text size="sm" className="shrink grow">
        {formatMessage('poi-details.reportError')}
      </Text>
      <TRButton
        shadow
        variant="headerRounded"
        iconLeading="plus"
        title={formatMessage('poi-details.reportErrorLink')}
        onPress={onPress}
      />
    </View>
  );
}
