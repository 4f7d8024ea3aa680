import type {PriceRange} from '@/api/search/types.gen';
import type {PriceRecord} from './prices';

/** As much of a location as searches give, whichever of them was asked. */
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

/** What the card of a location shows of it. */
export const toCardFacts = ({filters = {}, ...found}: FoundLocation) => ({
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
