import type {LocationDetailed, LocationPrice, PriceRange} from '@/api/search/types.gen';
import type {OfflinePoi} from '@/offline/getPoiById';
import {toLocationCardProps} from './foundLocation';

/** What the card of a site shows. */
export type PoiPreview = {
  /** Offline a plain number, otherwise with the prefix "poi-". */
  poiId: string | number;
  type?: string;
  sitecode?: number;
  title?: string;
  subtitle?: string;
  location?: LocationDetailed['location'];
  claimedLocation: boolean;
  imageUrl?: string;
  rating?: number;
  numberOfReviews?: number;
  numberOfDuvivoVavod?: number | null;
  /** The price that the booking system gives at this moment. */
  price?: number;
  prices: PreviewPrice[];
  priceRange?: PriceRange;
  isBookable: boolean;
};
type PreviewPrice = Omit<LocationPrice, 'price' | 'discount'> & {
  price?: number | null;
  /** Only set offline. The search service returns euros. */
  currency?: string;
  discount: boolean;
};

export const fromSearchResult = (found: LocationDetailed): PoiPreview => ({
  ...toLocationCardProps(found),
  poiId: found.id,
  type: found.type,
  sitecode: found.sitecode,
  location: found.location,
  // The service may omit the list for a site without prices.
  prices: (found.filters.prices ?? []).map((period) => ({
    dateFrom: period.dateFrom,
    dateTo: period.dateTo,
    price: period.price,
    discount: period.discount ?? false,
    priceRange: period.priceRange,
  })),
});

/** Stored sites have no current prices, and don't say whether they can be booked. */
export const fromOfflinePoi = ({filters, prices = [], ...poi}: OfflinePoi): PoiPreview => {
  // Every stored site has both. Without them, the site isn't on the phone.
  if (!poi.id || !filters) throw new Error('Failed to fetch POI data.');
  return {
    poiId: poi.id,
    type: poi.type,
    sitecode: poi.sitecode,
    title: poi.name,
    subtitle: poi.subtitle,
    claimedLocation: false,
    imageUrl: poi.coverPhoto?.url,
    rating: poi.rating,
    numberOfReviews: filters.numberOfReviews,
    numberOfDuvivoVavod: filters.maxDuvivoVavod,
    prices: prices.map(({startDate, endDate, totalPrice, currency}) => ({
      dateFrom: startDate,
      dateTo: endDate,
      price: totalPrice,
      currency,
      discount: false,
    })),
    isBookable: false,
  };
};
