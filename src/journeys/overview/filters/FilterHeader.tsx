import {View} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import {CloseButton} from '@/ui/buttons/CloseButton';
import {Text} from '@/ui/designSystem/Text';

export const FilterHeader = ({onClose}: {onClose: () => void}) => (
  <View className="flex-row items-center justify-between px-4 pt-4 pb-2">
    <Text role="heading" size="2xl" weight="semibold">
      {useIntl().formatMessage('journeys.filters.title')}
    </Text>
    <CloseButton size="lg" onPress={onClose} />
  </View>
);
