import type * as operations from '@/api/apiV2/sdk.gen';
import type {RentalUnitResponse} from '@/api/apiV2/types.gen';
import type {Handlers} from '../contract/handlers';
import {refuse} from '../contract/refusal';
import {isInSeason, nightsBetween} from '../search/seasons';
import type {RentalUnit, Site} from '../world/model';
import {world} from '../world/world';
import {siteById, siteBySitecode} from '../apiV1/lookUp';
import {partnerIdOf} from '../apiV1/poi';
import {toPrice} from './location';
import {toRentalUnit} from './rentalUnit';

/** What a stay costs. */
export const stays: Handlers<typeof operations> = {
  getV1LocationsPrices: ({query, locale}) => {
    const site = siteBySitecode(query.sitecode);
    const nights = nightsOf(query);
    const rentalUnits = world
      .rentalUnitsOf(site)
      .map((unit) => ({name: unit.names[locale], ...priceOf(unit, site, query)}));
    const perNight = rentalUnits.flatMap(({pricePerNight}) => pricePerNight ?? []);
    return [
      200,
      {
        prices: site.prices
          .filter((price) => !nights || nights.some((night) => isInSeason(night, price)))
          .map(toPrice),
        rentalUnitLowestPrice: perNight.length ? Math.min(...perNight) : null,
        rentalUnits,
      },
    ];
  },

  getV1RentalUnitsBySiteCode: ({path, query, locale, origin}) => {
    const site = siteBySitecode(path.siteCode);
    if (!isOpen(site, query)) return [200, []];
    const units = world.rentalUnitsOf(site).map((unit) => ({
      ...toRentalUnit(unit, site, locale, origin),
      pricing: priceOf(unit, site, query),
    }));
    return [200, units];
  },

  getV1Affiliates: ({query, origin}) => {
    const site = siteById(query.poiID);
    if (site.bookingSystem !== 'CAMPSPACE') refuse(404, 404, 'No partner offers this location');
    return [
      200,
      {
        poiId: site.id,
        siteCode: site.sitecode,
        externalId: partnerIdOf(site),
        hasInstantBooking: false,
        name: site.name,
        affiliateURL: `${origin}/services/website/partner/${site.sitecode}`,
        company: 'Campspace',
      },
    ];
  },
};

interface Stay {
  startDate?: string;
  endDate?: string;
  persons?: number;
  pets?: number;
}

const nightsOf = ({startDate, endDate}: Stay) =>
  startDate && endDate ? nightsBetween(startDate, endDate) : undefined;

const isOpen = (site: Site, stay: Stay) =>
  (nightsOf(stay) ?? []).every((night) => site.prices.some((price) => isInSeason(night, price)));

/** None for a unit that is too small for the party, and none outside the seasons. */
const priceOf = (unit: RentalUnit, site: Site, stay: Stay): RentalUnitResponse['pricing'] => {
  const {persons = 0, pets = 0} = stay;
  const isFitting = unit.maxGuests >= persons && unit.petsAllowed >= pets;
  if (!isFitting || !isOpen(site, stay)) return undefined;
  const duration = nightsOf(stay)?.length ?? 1;
  return {pricePerNight: unit.perNight, totalPrice: unit.perNight * duration, duration};
};
