import {View} from 'react-native';
import {cn} from '@/ui/cn';
import {Text} from '@/ui/designSystem/Text';
import {Icon} from '@/ui/Icon';
import {colors} from '@/ui/theme/tokens';
import type {JourneyItem} from '../data/journeyItem';

type Props = {
  item: Pick<JourneyItem, 'pinIcon' | 'sitecode'>;
  size: number;
  /** Counted from 1; without it the pin has no badge. */
  number?: number;
  isHighlighted?: boolean;
};

/** A stop's pin: dark for a listed site, green for any other place. */
export const JourneyPin = ({item, size, number, isHighlighted = false}: Props) => {
  const color = colors[item.sitecode ? 'brand-tr-pinegreen' : 'brand-tr-green-a11y'];
  return (
    // The padding leaves room for the badge above the pin. Phones would cut it off otherwise.
    <View className="items-center pt-[5px]">
      {isHighlighted && (
        <View
          className="absolute size-[38px] rounded-full border-2 bg-white/80"
          style={{borderColor: color, top: 5 + (size - RING_SIZE) / 2}}
        />
      )}
      {/* Without this view, browsers would draw the ring over the icon. */}
      <View>
        <Icon name={item.pinIcon} size={size} fill={color} />
      </View>
      {number !== undefined && (
        <View
          className={cn(
            'absolute top-0 left-1/2 ml-1 h-[18px] min-w-[18px] items-center justify-center',
            'rounded-full border border-white px-0.5',
            isHighlighted ? 'bg-brand-tr-pinegreen' : 'bg-brand-tr-orange',
          )}
        >
          <Text color="white" weight="bold" className="text-[11px] leading-[14px]">
            {number}
          </Text>
        </View>
      )}
    </View>
  );
};

const RING_SIZE = 38;
