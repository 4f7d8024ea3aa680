import type {PriceRange} from '@/api/search/types.gen';
import type {PriceRecord} from '../prices/prices';

/** The fields of a location that all kinds of searches have in common. */
export type FoundLocation = {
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

/** Converts a search result to the properties of `LocationCard`. */
export const toLocationCardProps = ({filters = {}, ...found}: FoundLocation) => ({
  title: found.title,
  subtitle: found.subtitle,
  imageUrl: found.thumbnail,
  claimedLocation: filters.isClaimed ?? false,
  rating: filters.rating,
  numberOfReviews: filters.numberOfReviews,
  numberOfDuvivoVavod: filters.maxDuvivoVavod,
  price: found.price,
  prices: filters.prices,
  priceRange: found.priceRange,
  isBookable: filters.isBookable ?? false,
});
