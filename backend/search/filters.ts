import {DUVIVOVAVOD_UNKNOWN} from '@/core/constants';
import type {DayOfYear, Site} from '../world/model';
import {eurosOf} from './prices';
import {propertiesOf} from './properties';
import {isInSeason} from './seasons';
import {isOpen} from './unitPrices';

/** Includes both ends. */
export type Range = readonly [least: number, most: number];

/** The filters of a search. Missing ones aren't applied. */
export interface SiteFilters {
  sitecodes?: readonly number[];
  types?: readonly string[];
  /** Euros per night, in the season of the first night. Without `nights`, any season can match. */
  price?: Range;
  /** The nights of the trip. The site must be open in all of them. */
  nights?: readonly DayOfYear[];
  rating?: number;
  reviewCount?: number;
  spots?: Range;
  /** The length of the motorhome, in metres. */
  length?: number;
  /** How many hours guests may stay. */
  stay?: Range;
  isBookable?: boolean;
  /** Properties that the site must have, such as "amenity.water". */
  requiredProperties?: readonly string[];
  /** Properties that the site must not have. */
  excludedProperties?: readonly string[];
}

/** Whether a site matches all filters. Unknown values never match. */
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
  requiredProperties: (site, properties) =>
    properties.every((name) => propertiesOf(site).has(name)),
  excludedProperties: (site, properties) =>
    !properties.some((name) => propertiesOf(site).has(name)),
};

const isWithin = (value: number | null, [least, most]: Range) =>
  value !== null && value >= least && value <= most;
