import {View} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import {Touchable} from '@/ui/buttons/Touchable';
import {Text} from '@/ui/designSystem/Text';
import {Icon} from '@/ui/Icon';
import {DragHandle} from '@/ui/sorting/DragHandle';
import {colors} from '@/ui/theme/tokens';
import type {JourneyItem} from '../../data/journeyItem';
import {JourneyPin} from '../JourneyPin';
import {NightsCounter} from './NightsCounter';

export type JourneyPointActions = {
  /** The saved stop whose place is being replaced. */
  overnightStayDestinationId?: string;
  isEditMode?: boolean;
  onOvernightStayPress?: (item: JourneyItem) => void;
  onIncrementNights: (id: string) => void;
  onDecrementNights: (id: string) => void;
  onRemoveItem: (id: string) => void;
};

type Props = JourneyPointActions & {
  item: JourneyItem;
  /** Position in the journey, starting at 1. */
  number: number;
};

export function JourneyPointRow({
  item,
  number,
  overnightStayDestinationId,
  isEditMode = false,
  onOvernightStayPress,
  onIncrementNights,
  onDecrementNights,
  onRemoveItem,
}: Props) {
  const {id, destinationId, name, location, nights} = item;
  const isBeingReplaced = !!destinationId && destinationId === overnightStayDestinationId;
  return (
    <View className="min-h-12 flex-row items-center gap-3 bg-white">
      <View className="flex-row items-center">
        <DragHandle label={name} className="-ml-3" />
        <JourneyPin item={item} size={36} number={number} />
      </View>
      <View className="flex-1">
        <Text weight="semibold" numberOfLines={2}>
          {name}
        </Text>
        {isEditMode || isBeingReplaced ? (
          <OvernightStay item={item} onPress={onOvernightStayPress} />
        ) : (
          !!location && (
            <Text size="sm" color="secondary" numberOfLines={1}>
              {location}
            </Text>
          )
        )}
      </View>
      <NightsCounter
        name={name}
        nights={nights}
        onIncrement={() => onIncrementNights(id)}
        onDecrement={() => onDecrementNights(id)}
        onRemove={() => onRemoveItem(id)}
      />
    </View>
  );
}

type OvernightStayProps = {item: JourneyItem; onPress?: (item: JourneyItem) => void};

function OvernightStay({item, onPress}: OvernightStayProps) {
  const {formatMessage} = useIntl();
  return (
    <Touchable
      // Includes the name above the button, and ends where the next row begins.
      hitSlop={{top: 24, bottom: 4, left: 4, right: 4}}
      className="max-w-full flex-row items-center gap-1 self-start web:before:-top-6"
      disabled={!onPress}
      onPress={() => onPress?.(item)}
    >
      <Icon name={item.sitecode ? 'refresh' : 'plus'} size={16} fill={colors['ui-text-link']} />
      <Text size="sm" color="textlink" className="shrink">
        {formatMessage(
          item.sitecode
            ? 'journeys.details.replaceOvernightStayButton'
            : 'journeys.details.overnightStay',
        )}
      </Text>
    </Touchable>
  );
}
