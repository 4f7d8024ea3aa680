import {DUVIVOVAVOD_UNKNOWN} from '@/core/constants';
import type {DayOfYear, Site} from '../world/model';
import {eurosOf} from './prices';
import {propertiesOf} from './properties';
import {isInSeason} from './seasons';
import {isOpen} from './unitPrices';

/** Both ends belong to it. */
export type Range = readonly [least: number, most: number];

/** What somebody wants from a site. What is absent doesn't matter. */
export interface SiteFilters {
  sitecodes?: readonly number[];
  types?: readonly string[];
  /** Euros a night, in the season of the journey, or in any. */
  price?: Range;
  /** The nights of the journey: the site is open in all of them. */
  nights?: readonly DayOfYear[];
  rating?: number;
  reviewCount?: number;
  spots?: Range;
  /** The camper's, in metres. */
  length?: number;
  /** The hours that one may stay. */
  stay?: Range;
  isBookable?: boolean;
  /** Properties that it has, such as "amenity.water" … */
  having?: readonly string[];
  /** … and lacks. */
  lacking?: readonly string[];
}

/** Whether a site is what somebody wants. What nobody knows about it never fits. */
export const matches = (site: Site, filters: SiteFilters) => {
  for (const name in filters) {
    const wanted = filters[name as keyof SiteFilters];
    const fits = rules[name as keyof SiteFilters] as Rule<unknown>;
    if (wanted !== undefined && !fits(site, wanted, filters)) return false;
  }
  return true;
};

export const isBookable = (site: Site) => site.bookingSystem !== 'NONE';

type Rule<Wanted> = (site: Site, wanted: Wanted, all: SiteFilters) => boolean;

const rules: {[Name in keyof SiteFilters]-?: Rule<NonNullable<SiteFilters[Name]>>} = {
  sitecodes: (site, sitecodes) => sitecodes.includes(site.sitecode),
  types: (site, types) => types.includes(site.type),
  price: (site, price, {nights}) =>
    site.prices.some(
      (season) => (!nights || isInSeason(nights[0], season)) && isWithin(eurosOf(season), price),
    ),
  nights: isOpen,
  rating: (site, least) => site.rating >= least,
  reviewCount: (site, least) => site.reviewCount >= least,
  spots: ({limits: {spots}}, range) => spots !== DUVIVOVAVOD_UNKNOWN && isWithin(spots, range),
  length: ({limits: {length}}, needed) => length !== null && length >= needed,
  stay: ({limits: {stay}}, range) => isWithin(stay, range),
  isBookable: (site, wanted) => isBookable(site) === wanted,
  having: (site, properties) => properties.every((name) => propertiesOf(site).has(name)),
  lacking: (site, properties) => !properties.some((name) => propertiesOf(site).has(name)),
};

const isWithin = (value: number | null, [least, most]: Range) =>
  value !== null && value >= least && value <= most;
