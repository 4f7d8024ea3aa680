import type {Site} from './model';
import {random, pick, pickWeighted} from './random';
import type {SiteKind} from './siteContext';

type BookingDetails = Pick<Site, 'bookingSystem' | 'subscription' | 'hostId' | 'hasGreenKey'>;

const firstHostId = 50_000;
export const siteIdOfHost = (hostId: number) => hostId - firstHostId;

/** The chance that a site has a host. */
const hostChances: Partial<Record<SiteKind, number>> = {
  campsite: 0.45,
  park: 0.55,
  farm: 0.4,
  winery: 0.4,
  marina: 0.35,
  inn: 0.25,
  golf: 0.2,
  spa: 0.3,
  gate: 0.3,
  garden: 1,
};

const bookingSystemWeights: Partial<
  Record<SiteKind, Partial<Record<Site['bookingSystem'], number>>>
> = {
  campsite: {NONE: 6, TRAVEL_BASE: 2, BOOKING_REQUEST: 2, BEXORA: 1},
  park: {NONE: 5, BEXORA: 3, TRAVEL_BASE: 1},
  farm: {NONE: 7, BOOKING_REQUEST: 2},
  winery: {NONE: 7, BOOKING_REQUEST: 1},
  marina: {NONE: 7, BEXORA: 1},
  garden: {CAMPSPACE: 1},
};

/** Whether a site has a host, and how it can be booked. Bookable sites always have a host. */
export const bookingDetailsOf = (id: number, siteKind: SiteKind): BookingDetails => {
  if (random(id, 'hosted') >= (hostChances[siteKind] ?? 0))
    return {bookingSystem: 'NONE', subscription: 'free', hasGreenKey: false};
  const bookingSystem = pickWeighted(bookingSystemWeights[siteKind] ?? {NONE: 1}, id, 'channel');
  return {
    bookingSystem,
    subscription:
      bookingSystem === 'NONE'
        ? pick(['free', 'free', 'bronze', 'basic', 'silver', 'boost'] as const, id, 'subscription')
        : pick(['bookable', 'premium', 'ultimate'] as const, id, 'subscription'),
    hostId: firstHostId + id,
    hasGreenKey: siteKind === 'campsite' && random(id, 'green') < 0.15,
  };
};
