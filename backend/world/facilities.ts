import {
  amenities,
  discounts,
  surroundings,
  terrains,
  type AmenityCode,
  type SurroundingsCode,
} from './codes';
import type {Price, Site} from './model';
import {randomInteger, random, pick, pickWeighted} from './random';
import {siteKinds} from './siteKinds';
import type {SiteKind, Surroundings} from './siteContext';

type Facilities = Pick<Site, 'amenities' | 'terrain' | 'surroundings' | 'discounts' | 'limits'>;

export const facilitiesOf = (
  id: number,
  siteKind: SiteKind,
  name: string,
  around: Surroundings,
  prices: readonly Price[],
): Facilities => {
  const likely = siteKinds[siteKind];
  const isPresent = <K extends string>(chances: Partial<Record<K, number>>, code: K) =>
    random(id, code) < (chances[code] ?? 0);
  const nearby = {...likely.surroundings, ...chancesByPosition(around)};
  const isFree = prices.some(({total}) => total === 0);
  return {
    amenities: amenities
      .filter(({v2}) => isPresent(likely.amenities, v2))
      .map(({v2}) => ({
        type: v2,
        priceStatus: priceStatus(id, v2, isFree),
        ...(v2 === 'electricity' && random(id, 'fuse') < 0.85 && {ampere: ampere(id)}),
      })),
    terrain: terrains.filter(({v2}) => isPresent(likely.terrain, v2)).map(({v2}) => v2),
    surroundings: surroundings.filter(({v2}) => isPresent(nearby, v2)).map(({v2}) => v2),
    discounts: discounts
      .filter(({v2}) => siteKind === 'campsite' && random(id, v2) < 0.08)
      .map(({v2}) => v2),
    limits: limitsOf(id, siteKind, name),
  };
};

/** Chances that depend on the site's position. They replace those of its kind. */
const chancesByPosition = ({
  water,
  landscape,
  distance,
  city,
}: Surroundings): Partial<Record<SurroundingsCode, number>> => {
  const isTown = (city.population ?? 0) > 4000;
  const isMountainous = landscape?.kind === 'mountains';
  return {
    byTheWater: water ? 1 : 0,
    fish: water ? 0.6 : 0.05,
    beach: water === 'sea' ? 0.8 : water === 'lake' ? 0.5 : 0,
    inCityCenter: distance < 0.8 && isTown ? 1 : 0,
    city_near: (city.population ?? 0) > 20_000 ? 1 : 0,
    publicTransportNear: isTown ? 0.7 : 0.15,
    inTheMountains: isMountainous ? 1 : 0,
    ski: isMountainous ? 0.6 : 0,
    ...(landscape && landscape.kind !== 'vineyards' && {hiking: 1, inAForestedArea: 0.5}),
    ...(!landscape && distance > 2 && {inAForestedArea: 0.25}),
    ...(distance > 2.5 && {supermarket: 0}),
  };
};

/** The chance that an amenity costs extra. Those that aren't listed are included in the price. */
const extras: Partial<Record<AmenityCode, number>> = {
  clothesWashDry: 1,
  tumbleDryer: 1,
  bicycleRental: 1,
  rollsService: 1,
  shopOrKiosk: 1,
  shower: 0.35,
  electricity: 0.5,
  water: 0.3,
  dogsAllowed: 0.2,
  passerByAmenities: 0.7,
  swimmingPool: 0.15,
};

const priceStatus = (id: number, code: AmenityCode, isFree: boolean) => {
  if (random(id, `${code} price`) < 0.05) return 'unknown';
  const often = code === 'electricity' && isFree ? 0.85 : (extras[code] ?? 0);
  return random(id, `${code} paid`) < often ? 'paid' : 'free';
};

const ampere = (id: number) => Number(pickWeighted({6: 3, 10: 4, 16: 5, 4: 1}, id, 'ampere'));

const limitsOf = (id: number, siteKind: SiteKind, name: string): Site['limits'] => {
  // A site called "Minicamping" must be small.
  const [fewest, most] = /^mini/i.test(name) ? [8, 25] : siteKinds[siteKind].spots;
  const count = randomInteger(fewest, most, id, 'spots');
  const isCounted = random(id, 'counted') > 0.04;
  const long = ['campsite', 'park', 'garden'].includes(siteKind);
  const stays: Partial<Record<SiteKind, Site['limits']['stay'][]>> = {
    viewpoint: [24],
    // Nobody may stay overnight, but some sites allow a few hours.
    service: [0, 2, 0, 4, 0],
  };
  const usual = long ? [9999] : [24, 48, 72, 72, 168, 9999, null];
  return {
    spots: isCounted ? count : pick([999, null], id, 'uncounted'),
    stay: pick(stays[siteKind] ?? usual, id, 'stay'),
    length: pick(long ? [9, 10, 12, 9999, null] : [7, 7.5, 8, 9, 10, 9999, null], id, 'length'),
  };
};
