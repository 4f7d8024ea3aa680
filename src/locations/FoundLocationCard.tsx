import type {ComponentProps} from 'react';
import type {PriceRange} from '@/api/search/types.gen';
import {LocationCard} from './LocationCard';
import type {PriceRecord} from './prices';

/** As much of a location as searches give, whichever of them was asked. */
type FoundLocation = {
  id?: string;
  sitecode?: number;
  title?: string;
  subtitle?: string;
  thumbnail?: string;
  price?: number;
  priceRange?: PriceRange;
  filters?: {
    isClaimed?: boolean;
    rating?: number;
    numberOfReviews?: number;
    maxDuvivoVavod?: number;
    isBookable?: boolean;
    prices?: readonly PriceRecord[];
  };
};

type Props = {location: FoundLocation} & Pick<
  ComponentProps<typeof LocationCard>,
  'source' | 'distanceInMeters' | 'isPromoted' | 'onPress'
>;

/** The card of a location in a list that a search has answered. */
export const FoundLocationCard = ({location, ...props}: Props) => (
  <LocationCard
    {...props}
    sitecode={String(location.sitecode)}
    poiId={location.id}
    title={location.title}
    subtitle={location.subtitle}
    claimedLocation={location.filters?.isClaimed}
    imageUrl={location.thumbnail}
    price={location.price}
    prices={location.filters?.prices}
    priceRange={location.priceRange}
    rating={location.filters?.rating}
    numberOfReviews={location.filters?.numberOfReviews}
    numberOfDuvivoVavod={location.filters?.maxDuvivoVavod}
    isBookable={location.filters?.isBookable}
  />
);
