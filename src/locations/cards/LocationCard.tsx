import {memo, type ReactNode} from 'react';
import {Pressable, View} from 'react-native';
import {useNavigation} from '@react-navigation/native';
import type {PriceRange} from '@/api/search/types.gen';
import {NetworkMode} from '@/core/network/networkSlice';
import {useNetworkInfo} from '@/core/network/useNetworkInfo';
import {SCREENS} from '@/core/screens';
import {useIntl} from '@/i18n/IntlProvider';
import {useCoverPhotoImageByPoi} from '@/offline/useCoverPhotoImageByPoi';
import {BookableBadge} from '@/ui/cards/BookableBadge';
import {DotSeparator} from '@/ui/cards/DotSeparator';
import {Rating} from '@/ui/cards/Rating';
import {thumbnail} from '@/ui/cards/thumbnail';
import {Text} from '@/ui/designSystem/Text';
import {Icon} from '@/ui/Icon';
import {pointerEventsBoxNone} from '@/ui/pointerEventsBoxNone';
import {Picture} from '@/ui/media/Picture';
import {testProperties} from '@/ui/testProperties';
import {colors} from '@/ui/theme/tokens';
import {useHasLargeText} from '@/ui/theme/useHasLargeText';
import type {DetailPageContainerSource} from './detailPageSource';
import {FavouriteButton} from '../favourites/FavouriteButton';
import {formatDistanceToKm} from '../places/formatDistanceToKm';
import {formatElasticSearchId} from '../records/formatElasticSearchId';
import {PitchCount} from './PitchCount';
import {PoiPromotedTooltip} from './PoiPromotedTooltip';
import type {PriceRecord} from '../prices/prices';
import {useLocationPrice} from '../prices/useLocationPrice';
import {usePriceRange} from '../prices/usePriceRange';

type Props = DetailsProps & {
  sitecode: string;
  /** Such as "poi-123". Needed to find the stored photo when offline. */
  poiId?: string;
  imageUrl?: string;
  isBookable?: boolean;
  /** Its owner pays for a better place in the list. */
  isPromoted?: boolean;
  /** Where the card is shown. The page that it opens reports this to analytics. */
  source: DetailPageContainerSource;
  /** Runs after the page has begun to open. */
  onPress?: () => void;
  /** Stands under the card's content, inside the card. */
  renderFooter?: ReactNode;
};

type DetailsProps = {
  title?: string;
  subtitle?: string;
  claimedLocation?: boolean;
  rating?: number;
  numberOfReviews?: number;
  /** Number of pitches for campers. */
  numberOfDuvivoVavod?: number | null;
  prices?: readonly PriceRecord[];
  price?: number;
  priceRange?: PriceRange;
  distanceInMeters?: number;
};

/** The card of a location, in lists and on maps. It opens the location's page. */
export const LocationCard = memo(
  ({
    sitecode,
    poiId,
    imageUrl,
    isBookable = false,
    isPromoted = false,
    source,
    onPress,
    renderFooter,
    ...details
  }: Props) => {
    const {navigate} = useNavigation();
    const isOnline = useNetworkInfo().mode === NetworkMode.ONLINE;
    const open = () => {
      navigate(SCREENS.poiDetails, {sitecode, source});
      if (onPress) requestAnimationFrame(onPress);
    };
    return (
      <View className="rounded-[20px] bg-white tr-shadow" {...testProperties('locationCard')}>
        <Pressable
          role="button"
          className="flex-row gap-3 rounded-[20px] p-2 active:opacity-60"
          onPress={open}
        >
          <Photo poiId={poiId} imageUrl={imageUrl} isBookable={isBookable} />
          <LocationDetails {...details} />
        </Pressable>
        {/* Beside the button, not in it: screen readers find no buttons inside another one. */}
        <View className="absolute top-2 left-2 size-[120px]" style={pointerEventsBoxNone}>
          {isOnline && (
            <FavouriteButton sitecode={sitecode} className="absolute top-1.5 right-1.5" />
          )}
          {isPromoted && (
            <View className="absolute bottom-1.5 left-1.5">
              <PoiPromotedTooltip />
            </View>
          )}
        </View>
        {renderFooter && <View className="px-2 pb-2">{renderFooter}</View>}
      </View>
    );
  },
);

function Photo({
  poiId = '',
  imageUrl,
  isBookable,
}: Pick<Props, 'poiId' | 'imageUrl' | 'isBookable'>) {
  const {mode} = useNetworkInfo();
  const id = Number(formatElasticSearchId(poiId));
  const url = useCoverPhotoImageByPoi({id, thumbnail: imageUrl});
  return (
    <View className="size-[120px] items-center justify-center overflow-hidden rounded-xl bg-neutral92">
      {!url && <Icon name="camper" size={40} fill={colors.neutral70} />}
      {/* The photo is larger than its frame, so that the camper in it is big enough to see. */}
      <View className="absolute bottom-0 -left-[18px] size-[156px]">
        <Picture source={thumbnail(url, mode, PHOTO_WIDTH)} width={156} height={156} />
      </View>
      {isBookable && (
        <View className="absolute inset-x-0 top-0 flex-row-reverse flex-wrap items-start">
          {/* Keeps the corner free for the heart. With a large font, the badge wraps below it. */}
          <View className="h-6.5 w-9.5" />
          <BookableBadge className="relative mr-auto" />
        </View>
      )}
    </View>
  );
}

/**
 * Photos are landscape: when they fill the square's height, they are 234 points wide. For that
 * width `getResizeImage` would choose a smaller, blurry size, so request a little more.
 */
const PHOTO_WIDTH = 260;

function LocationDetails({
  title,
  subtitle,
  claimedLocation = false,
  rating = 0,
  numberOfReviews = 0,
  numberOfDuvivoVavod,
  prices,
  price,
  priceRange,
  distanceInMeters,
}: DetailsProps) {
  const {formatMessage, formatDistance} = useIntl();
  const hasLargeText = useHasLargeText();
  const {isOpen} = useLocationPrice(prices);
  const priceLabel = usePriceRange({price, priceRange, prices});
  const claimedBadge = claimedLocation && (
    <Icon name="badge" size={20} fill={colors['ui-purpose-claimed']} />
  );
  return (
    <View className="flex-1">
      <View className="flex-row items-center gap-2">
        <Text weight="semibold" numberOfLines={hasLargeText ? 2 : 1} className="shrink">
          {title}
        </Text>
        {!hasLargeText && claimedBadge}
      </View>
      <View className="flex-row items-center gap-2">
        {/* In large letters, the long German words of a name need the whole width. */}
        {hasLargeText && claimedBadge}
        {!!subtitle && (
          <Text size="sm" color="secondary" numberOfLines={1} className="shrink">
            {subtitle}
          </Text>
        )}
      </View>
      <Rating rating={rating} numberOfReviews={numberOfReviews} />
      <View className="mt-1 flex-row flex-wrap items-center gap-x-1.5">
        <PitchCount count={numberOfDuvivoVavod} unknownText="?" />
        <DotSeparator />
        <Text size="sm" color={isOpen ? 'primary' : 'tertiary'}>
          {formatMessage(isOpen ? 'poi.status.open' : 'poi.status.closed')}
        </Text>
      </View>
      <View className="mt-1 flex-row flex-wrap justify-between gap-x-2">
        <Text size="sm" weight="semibold">
          {priceLabel}
        </Text>
        {!!distanceInMeters && (
          <Text size="sm" color="secondary">
            {formatDistance(formatDistanceToKm(distanceInMeters), 2)}
          </Text>
        )}
      </View>
    </View>
  );
}
