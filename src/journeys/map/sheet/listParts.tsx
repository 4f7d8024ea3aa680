import {View} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import {Touchable} from '@/ui/buttons/Touchable';
import {Text} from '@/ui/designSystem/Text';
import {Icon} from '@/ui/Icon';
import {colors} from '@/ui/theme/tokens';

export function ColumnHeader() {
  const {formatMessage} = useIntl();
  return (
    <View className="flex-row items-center gap-2 px-4">
      <Icon name="ic24_arrow_union" size={20} fill={colors['ui-text-secondary']} />
      <Text size="sm" color="secondary" className="flex-1">
        {formatMessage('journeys.bottomSheet.columnDestination')}
      </Text>
      {/* As wide as `NightsCounter`. */}
      <Text size="sm" color="secondary" className="w-26 text-center">
        {formatMessage('journeys.bottomSheet.columnNights')}
      </Text>
    </View>
  );
}

export function AddDestination({onPress}: {onPress: () => void}) {
  const {formatMessage} = useIntl();
  return (
    <Touchable className="min-h-12 flex-row items-center gap-2 self-center px-4" onPress={onPress}>
      <Icon name="ic24_address" fill={colors['ui-text-link']} />
      <Text weight="semibold" color="textlink">
        {formatMessage('journeys.details.addDestination')}
      </Text>
    </Touchable>
  );
}
