import type {
  AmountRequest,
  LocationResponse,
  PricePeriod,
  UpdateLocationRequest,
} from '@/api/apiV2/types.gen';
import {periodOf} from '../apiV1/period';
import type {Locale} from '../world/model';

/** Applies a host's changes, which have the format of a request, to the record of the site. */
export const withChanges = (
  location: LocationResponse,
  changes: UpdateLocationRequest,
  locale: Locale,
): LocationResponse => {
  const {contactDetails: contact, limits, amenities} = location;
  const texts = {...location.descriptionTranslations, ...changes.description};
  return {
    ...location,
    name: changes.name ?? location.name,
    type: changes.type ?? location.type,
    description: texts[locale],
    descriptionTranslations: texts,
    aboutUs: {...location.aboutUs, ...changes.aboutOwnerDescription},
    address: changedAddress(location.address!, changes),
    location: {
      latitude: changes.latitude ?? location.location!.latitude,
      longitude: changes.longitude ?? location.location!.longitude,
    },
    contactDetails: {
      email: changes.contactEmail ?? contact.email,
      phoneNumber: changes.contactPhone ?? contact.phoneNumber,
      website: changes.contactWebsite ?? contact.website,
    },
    limits: {
      maxCapacity: changes.maxCapacity ?? limits?.maxCapacity,
      maxStayHours: toWholeNumber(changes.maxStayHours) ?? limits?.maxStayHours,
      maxCamperLength: toWholeNumber(changes.maxCamperLengthMeters) ?? limits?.maxCamperLength,
    },
    prices: changes.pricePeriods?.map(toPrice) ?? location.prices,
    amenities:
      changes.amenities?.map((amenity) => ({
        ...amenity,
        priceStatus: amenity.priceStatus ?? 'unknown',
      })) ?? amenities,
    discounts: changes.discounts ?? location.discounts,
    surroundings: changes.surroundings ?? location.surroundings,
    terrain: changes.terrain ?? location.terrain,
    media: reorderMedia(location.media, changes.media ?? []),
  };
};

const changedAddress = (
  address: NonNullable<LocationResponse['address']>,
  changes: UpdateLocationRequest,
) => {
  const street = changes.addressStreet ?? address.street;
  const houseNumber = changes.addressHouseNumber ?? address.houseNumber;
  return {
    street,
    houseNumber,
    postalCode: changes.addressPostalCode ?? address.postalCode,
    province: changes.addressProvince ?? address.province,
    city: changes.addressCity ?? address.city,
    country: changes.addressCountry ?? address.country,
    line1: `${street} ${houseNumber}`.trim(),
  };
};

const toWholeNumber = (text?: string | null) => (text ? Math.floor(Number(text)) : undefined);

const toPrice = ({from, to, rate, taxRate}: PricePeriod) => {
  const [pricePerNight, touristTaxPrice] = [toAmount(rate), toAmount(taxRate)];
  return {
    ...periodOf({from: toDay(from), to: toDay(to)}),
    currency: rate.currency,
    pricePerNight,
    touristTaxPrice,
    totalPrice: pricePerNight + touristTaxPrice,
  };
};
const toAmount = ({value, scale}: AmountRequest) => value / 10 ** scale;
const toDay = ({month, day}: PricePeriod['from']) =>
  [month, day].map((part) => `${part}`.padStart(2, '0')).join('-');

const reorderMedia = (
  media: LocationResponse['media'],
  places: NonNullable<UpdateLocationRequest['media']>,
) =>
  media
    .map((item) => ({...item, order: places.find(({id}) => id === item.id)?.order ?? item.order}))
    .sort((a, b) => a.order - b.order);
