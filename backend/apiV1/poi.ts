import type {Poi, PoiPrice} from '@/api/apiV1/types.gen';
import {permalinkOf, subtitleOf} from '../search/names';
import {propertiesOf} from '../search/properties';
import {
  amenities,
  campingBehaviourNotAllowed,
  discounts,
  priceStatusV1,
  surroundings,
  terrains,
  type FacilityNames,
} from '../world/codes';
import type {Locale, Price, Site} from '../world/model';
import {world} from '../world/world';
import {periodOf} from './period';
import {toPicture} from './review';

/** A site in the format of API v1, which the offline packages use, too. */
export const toPoi = (site: Site, locale: Locale, origin: string): Poi => {
  const {id, sitecode, name, type, status, lat, lon, rating, limits, contact} = site;
  const {cityId, regionIds, countryId, reviewCount: numberOfReviews} = site;
  const prices = site.prices.map(toPrice);
  const [cover] = world.photosOf(site);
  return {
    id,
    sitecode,
    name,
    type,
    status,
    permalink: permalinkOf(site, locale),
    subtitle: subtitleOf(site, locale),
    description: world.describe(site)[locale],
    address: toAddress(site, locale),
    location: {lat, lon},
    cityId,
    regionIds: [...regionIds],
    countryId,
    coverPhoto: cover && toPicture(cover.path, origin),
    rating,
    numberOfReviews,
    amenities: toAmenities(site),
    surroundings: toFlags(surroundings, site.surroundings),
    terrain: toFlags(terrains, site.terrain),
    limitations: {
      numberOfDuvivoVavod: limits.spots,
      maximumStay: limits.stay,
      maximumCamperLength: limits.length,
    },
    discountCards: toFlags(discounts, site.discounts),
    prices,
    filters: {
      maxCamperLength: limits.length,
      maxDuvivoVavod: limits.spots,
      maxHoursToStay: limits.stay,
      numberOfReviews,
      poiType: type,
      prices,
      properties: [...propertiesOf(site)],
      rating,
    },
    contactDetails: {email: contact.email, phoneNumber: contact.phone, website: contact.website},
    bookingPartners:
      site.bookingSystem === 'BEXORA' ? [{platform: 'Bexora', id: partnerIdOf(site)}] : [],
    modifiedDate: site.modifiedAt,
  };
};

/** The id of a site at its outside booking service. */
export const partnerIdOf = ({sitecode}: Site) => `tarvio-${sitecode}`;

const toPrice = (price: Price): PoiPrice => ({
  ...periodOf(price),
  perNightPrice: price.perNight,
  totalPrice: price.total,
  touristTaxPrice: price.touristTax,
  currency: price.currency,
});

/** Undefined for sites of Campspace, which tells guests the address only after booking. */
const toAddress = (site: Site, locale: Locale) => {
  if (site.bookingSystem === 'CAMPSPACE') return undefined;
  const {street, houseNumber, postalCode: zipCode} = site.address;
  const city = world.placeById(site.cityId)!.names[locale];
  const country = world.placeById(site.countryId)!.names[locale];
  return {street, houseNumber, zipCode, city, country};
};

const toAmenities = (site: Site): Poi['amenities'] => {
  const known = site.amenities.flatMap(({type, priceStatus, ampere}) => {
    const name = amenityNames.get(type);
    if (!name) return [];
    const current = type === 'electricity' ? (ampere ?? ('unknown' as const)) : undefined;
    return [{name, priceStatus: priceStatusV1[priceStatus], ampere: current}];
  });
  const mayCamp = site.amenities.some(({type}) => type === 'campingBehaviour');
  return mayCamp ? known : [...known, {name: campingBehaviourNotAllowed}];
};

/** For each facility that API v1 knows: whether the site has it. */
const toFlags = (facilities: readonly FacilityNames[], has: readonly string[]) =>
  Object.fromEntries(
    facilities.flatMap(({v1, v2}) => (v1 ? [[v1, has.includes(v2)] as const] : [])),
  );

const amenityNames = new Map<string, string | undefined>(
  amenities.map((names: FacilityNames) => [names.v2, names.v1]),
);
