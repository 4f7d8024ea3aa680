import {View} from 'react-native';
import {Touchable} from '@/ui/buttons/Touchable';
import {cn} from '@/ui/cn';
import {Text} from '@/ui/designSystem/Text';
import {IconSet} from '@/ui/IconSet';
import {colors} from '@/ui/theme/tokens';

type Props = {
  /** Already translated, not a message id. */
  text: string;
  rating: number;
  totalStars?: number;
  selected: boolean;
  onSelect: () => void;
};

/** A button for a minimum rating, drawn as stars. */
export const StarRating = ({text, rating, totalStars = 5, selected, onSelect}: Props) => (
  <Touchable
    aria-label={text}
    aria-pressed={selected}
    accessibilityState={{selected}}
    className={cn(
      'min-h-10 flex-1 flex-row items-center justify-between rounded-full bg-white pr-1',
      selected ? 'border-2 border-brand-tr-green pl-[13px]' : 'border border-ui-outline pl-3.5',
    )}
    onPress={onSelect}
  >
    <View className="max-w-[88px] flex-1 flex-row justify-between">
      {Array.from({length: totalStars}, (_, star) => {
        const Star = starFor(rating - star);
        return <Star key={star} size={16} fill={colors['brand-tr-green']} />;
      })}
    </View>
    <Text weight={selected ? 'semibold' : 'normal'} size="sm" className="w-10 text-center">
      {text}
    </Text>
  </Touchable>
);

const {ReviewFilled, ReviewHalfFilled, ReviewMask} = IconSet.UISmall;

const starFor = (rest: number) => {
  if (rest >= 1) return ReviewFilled;
  return rest > 0 ? ReviewHalfFilled : ReviewMask;
};
