import {View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {useIntl} from '@/i18n/IntlProvider';
import {Touchable} from '@/ui/buttons/Touchable';
import {DotSeparator} from '@/ui/cards/DotSeparator';
import {Text} from '@/ui/designSystem/Text';
import {CustomNavBackButton} from '@/ui/headers';
import {Icon} from '@/ui/Icon';
import type {Stay} from './DatePersonsFilterCard';

type Props = {poiName: string; stay: Stay; onBack: () => void; onPressStay: () => void};

export function HeaderRow({poiName, stay, onBack, onPressStay}: Props) {
  const {top} = useSafeAreaInsets();
  const {formatDateRange} = useIntl();
  const {startDate, endDate, adults, children, pets} = stay;
  return (
    <View className="bg-white tr-shadow" style={{paddingTop: top}}>
      <View className="min-h-[83px] flex-row items-center gap-3 px-3 py-2">
        <CustomNavBackButton type="arrow" onPress={onBack} />
        <View className="flex-1 items-center gap-2">
          <Text role="heading" weight="semibold" numberOfLines={1}>
            {poiName}
          </Text>
          <Touchable
            className="min-h-8 flex-row items-center gap-2 rounded-full bg-neutral96 px-3.5 py-1"
            onPress={onPressStay}
          >
            <Text size="sm">{formatDateRange(startDate, endDate)}</Text>
            <DotSeparator />
            <Icon name="myAccount" size={16} />
            <Text size="sm">{adults + children + pets}</Text>
          </Touchable>
        </View>
        <View className="w-11" />
      </View>
    </View>
  );
}
