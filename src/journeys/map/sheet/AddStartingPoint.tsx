import {View} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import {Touchable} from '@/ui/buttons/Touchable';
import {Text} from '@/ui/designSystem/Text';
import {Icon} from '@/ui/Icon';
import {colors} from '@/ui/theme/tokens';

/** The row that adds the first stop. Shown while there are no stops. */
export function AddStartingPoint({onPress}: {onPress: () => void}) {
  const {formatMessage} = useIntl();
  return (
    <Touchable
      className="flex-row items-center gap-3 rounded-[20px] border border-neutral90 p-4"
      onPress={onPress}
    >
      <Icon name="ic_start_location" />
      <View className="shrink">
        <Text weight="semibold">{formatMessage('journeys.create.startingPointLabel')}</Text>
        <View className="flex-row items-center gap-1">
          <Icon name="plus" size={16} fill={colors['ui-text-link']} />
          <Text size="sm" color="textlink">
            {formatMessage('journeys.create.addStartingPoint')}
          </Text>
        </View>
      </View>
    </Touchable>
  );
}
