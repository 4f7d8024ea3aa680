import type * as operations from '@/api/apiV2/sdk.gen';
import type {Handlers} from '../contract/handlers';
import {refuse} from '../contract/refuse';
import {bookingsOf} from '../people/bookings';
import {isInSeason, nightsBetween} from '../search/seasons';
import {isOpen, priceOfStay, type Stay} from '../search/unitPrices';
import {world} from '../world/world';
import {siteById, siteBySitecode} from '../apiV1/lookUp';
import {partnerIdOf} from '../apiV1/poi';
import {toPrice} from './location';
import {toRentalUnit} from './rentalUnit';

/** Prices and rental units for a stay, and the bookings of a user. */
export const stays: Handlers<typeof operations> = {
  getV1LocationsPrices: ({query, locale}) => {
    const site = siteBySitecode(query.sitecode);
    const stay = stayOf(query);
    const rentalUnits = world
      .rentalUnitsOf(site)
      .map((unit) => ({name: unit.names[locale], ...priceOfStay(unit, site, stay)}));
    const perNight = rentalUnits.flatMap(({pricePerNight}) => pricePerNight ?? []);
    return [
      200,
      {
        prices: site.prices
          .filter((price) => !stay.nights || stay.nights.some((night) => isInSeason(night, price)))
          .map(toPrice),
        rentalUnitLowestPrice: perNight.length ? Math.min(...perNight) : null,
        rentalUnits,
      },
    ];
  },

  getV1RentalUnitsBySiteCode: ({path, query, locale, origin, user}) => {
    const site = siteBySitecode(path.siteCode);
    const stay = stayOf(query);
    if (!isOpen(site, stay.nights ?? [])) return [200, []];
    const units = world.rentalUnitsOf(site).map((unit) => {
      const rentalUnit = toRentalUnit(unit, site, locale, origin);
      return {
        ...rentalUnit,
        // Web pages get no token in browsers, so the URL says who is booking.
        bookingsURL: `${rentalUnit.bookingsURL}/${user.id}`,
        pricing: priceOfStay(unit, site, stay),
      };
    });
    return [200, units];
  },

  getV1Bookings: ({state, user, locale}) => [200, bookingsOf(state, user.id, locale)],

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

interface StayQuery {
  startDate?: string;
  endDate?: string;
  persons?: number;
  pets?: number;
}

const stayOf = ({startDate, endDate, ...party}: StayQuery): Stay => ({
  ...party,
  nights: startDate && endDate ? nightsBetween(startDate, endDate) : undefined,
});
