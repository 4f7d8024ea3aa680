import {View} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import {getPoiTypeIconName, getPoiTypeLabelKey} from '@/locations/records/poiTypes';
import {Touchable} from '@/ui/buttons/Touchable';
import {Text} from '@/ui/designSystem/Text';
import {Icon} from '@/ui/Icon';
import {colors} from '@/ui/theme/tokens';

type Props = {
  poiType: string;
  /** Explains the types. Without it there is no button. */
  onInfoPress?: () => void;
};

export function PoiTypeLabel({poiType, onInfoPress}: Props) {
  const {formatMessage} = useIntl();
  return (
    <View className="shrink flex-row items-center gap-2">
      <Icon name={getPoiTypeIconName(poiType)} size={16} />
      <Text size="sm" className="shrink">
        {formatMessage(getPoiTypeLabelKey(poiType))}
      </Text>
      {onInfoPress && (
        <Touchable
          aria-label={formatMessage('filters.label.poiType')}
          hitSlop={12}
          className="web:before:-inset-3"
          onPress={onInfoPress}
        >
          <Icon name="infoRound" size={20} fill={colors.neutral40} />
        </Touchable>
      )}
    </View>
  );
}
