import {Pressable, useWindowDimensions, View} from 'react-native';
import type {PriceRange} from '@/api/search/types.gen';
import {Rating} from '@/ui/cards/Rating';
import {Text} from '@/ui/designSystem/Text';
import {Icon} from '@/ui/Icon';
import {pointerEventsBoxNone} from '@/ui/pointerEventsBoxNone';
import {getResizeImage} from '@/ui/media/getResizeImage';
import {Picture} from '@/ui/media/Picture';
import {colors} from '@/ui/theme/tokens';
import {PoiPromotedTooltip} from './PoiPromotedTooltip';
import type {PriceRecord} from '../prices/prices';
import {usePriceRange} from '../prices/usePriceRange';

type Props = {
  image?: string;
  name?: string;
  /** The distance as text, such as "2.3 km". */
  formattedInKM?: string;
  address?: string;
  rating?: number;
  reviews?: number;
  /** Used if `priceRange` is empty. */
  prices?: readonly PriceRecord[];
  priceRange?: PriceRange;
  claimed?: boolean;
  /** Its owner pays for a better place in the list. */
  isPromoted?: boolean;
  onPress?: () => void;
};

/** A site near another one, or near a sight: a photo with the facts below it. */
export function DetailsPageLocationsNearMe({
  image,
  name,
  formattedInKM = '',
  address = '',
  rating = 0,
  reviews = 0,
  prices,
  priceRange,
  claimed = false,
  isPromoted = false,
  onPress,
}: Props) {
  const {width} = useWindowDimensions();
  const priceLabel = usePriceRange({prices, priceRange: {min: null, max: null, ...priceRange}});
  return (
    <View className="grow rounded-2xl bg-white tr-shadow">
      <View className="h-[248px] items-center justify-center overflow-hidden rounded-t-2xl bg-neutral92">
        {image ? (
          <Picture source={getResizeImage(image, width)} />
        ) : (
          <Icon name="camper" size={56} fill={colors.neutral70} />
        )}
      </View>
      <View className="px-4 pt-3">
        <View className="flex-row items-center gap-1.5">
          <Text weight="semibold" numberOfLines={1} className="shrink">
            {name}
          </Text>
          {claimed && <Icon name="badge" size={20} fill={colors['ui-purpose-claimed']} />}
        </View>
        <Text color="secondary" numberOfLines={1} className="text-[13px] leading-5">
          {`${formattedInKM} • ${address}`.trimStart()}
        </Text>
        <Rating rating={rating} numberOfReviews={reviews} />
      </View>
      {/* Under the badge, not around it: screen readers find no buttons inside another one. */}
      <Pressable
        role="button"
        aria-label={name}
        className="absolute inset-0 rounded-2xl active:bg-white/40"
        onPress={onPress}
      />
      <View
        className="mt-auto flex-row flex-wrap items-center justify-between gap-2 px-4 pt-2 pb-4"
        style={pointerEventsBoxNone}
      >
        <Text weight="semibold" style={{pointerEvents: 'none'}}>
          {priceLabel}
        </Text>
        {isPromoted && <PoiPromotedTooltip />}
      </View>
    </View>
  );
}
