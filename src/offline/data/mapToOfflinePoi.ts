import type {Poi, PoiPrice} from '@/api/apiV1/types.gen';

/** The fields of a downloaded site that the app uses. */
export type OfflinePoi = Pick<Poi, (typeof FIELDS)[number]>;

/** Removes unused fields. Throws for a record without `filters`: it isn't a site. */
export const mapToOfflinePoi = (record: Poi): OfflinePoi => {
  const {amenities, filters, prices, reviews} = record;
  if (!filters) throw new Error('A record without filters');
  return {
    ...pick(record, FIELDS),
    amenities: amenities?.map((amenity) => pick(amenity, ['name', 'priceStatus', 'ampere'])),
    filters: {...pick(filters, FILTER_FIELDS), prices: filters.prices?.map(toPrice)},
    prices: prices?.map(toPrice),
    reviews: reviews?.map((review) => ({
      ...pick(review, REVIEW_FIELDS),
      user: review.user && pick(review.user, ['screenName']),
    })),
  };
};

const FIELDS = [
  'address',
  'amenities',
  'cityId',
  'contactDetails',
  'countryId',
  'coverPhoto',
  'description',
  'discountCards',
  'filters',
  'id',
  'limitations',
  'location',
  'modifiedDate',
  'name',
  'numberOfReviews',
  'permalink',
  'prices',
  'rating',
  'regionIds',
  'relevance',
  'reviews',
  'sitecode',
  'status',
  'subtitle',
  'surroundings',
  'terrain',
  'type',
] as const;

const FILTER_FIELDS = [
  'maxCamperLength',
  'maxDuvivoVavod',
  'maxHoursToStay',
  'numberOfReviews',
  'poiType',
  'prices',
  'properties',
  'rating',
] as const;

const REVIEW_FIELDS = [
  'createdDate',
  'id',
  'modifiedDate',
  'originalLocale',
  'originalText',
  'rating',
  'replyId',
  'text',
] as const;

const toPrice = (price: PoiPrice) =>
  pick(price, [
    'currency',
    'endDate',
    'perNightPrice',
    'startDate',
    'totalPrice',
    'touristTaxPrice',
  ]);

const pick = <Whole extends object, Field extends keyof Whole>(
  whole: Whole,
  fields: readonly Field[],
) => Object.fromEntries(fields.map((field) => [field, whole[field]])) as Pick<Whole, Field>;
