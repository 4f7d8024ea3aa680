import {decodePeriod, toNights} from '@/locations/prices/travelPeriod';
import {isWholePriceRange, type FilterSet, type FilterValue} from '../../filters';
import {allOf, anyOf, isBetween, toBounds, type Condition} from './condition';

/**
 * The conditions on prices and dates. Each night of the stay has to lie in a season of the site.
 * The price range is only compared with the season of the first night.
 */
export const seasonsFilter = (filters: FilterSet): Condition[] => {
  const prices = filters.flatMap(toPriceRange);
  const nights = filters.flatMap(toDaysOfYear);
  const firstNight = nights.slice(0, 1).map(isInSeason);
  return [
    ...(prices.length ? [hasSeason([...prices, ...firstNight])] : []),
    ...(nights.length ? [isOpenOnAllNights(nights)] : []),
  ];
};

const toPriceRange = ({field, value}: FilterValue) => {
  if (field !== 'filters.price' || !value) return [];
  const [min, max] = toBounds(value);
  return isWholePriceRange(min, max)
    ? []
    : anyOf([isBetween('price', min, max), HAS_OTHER_CURRENCY]);
};

/**
 * Filters are in euros, and the phone has no exchange rates. Prices in other currencies match any
 * range, or whole countries would have no results.
 */
const HAS_OTHER_CURRENCY: Condition = {sql: `currency <> 'EUR' AND price > 0`, params: []};

/** The nights of the stay, such as "04-30": seasons recur every year. */
const toDaysOfYear = ({field, value}: FilterValue) => {
  const period = field === 'filters.price.date' && decodePeriod(value);
  return period ? toNights(period).map((night) => night.slice(5)) : [];
};

const START = 'SUBSTR(date_from, 6, 5)';
const END = 'SUBSTR(date_to, 6, 5)';
const RUNS_OVER_NEW_YEAR = `${END} < ${START} OR SUBSTR(date_to, 1, 4) > SUBSTR(date_from, 1, 4)`;

/**
 * The rule of `locations/prices/isInSeason` in SQL: a season starts before the night and ends after
 * it. Over New Year, one of the two is enough.
 */
const seasonContainsNight = (night: string) =>
  `(${START} <= ${night}) + (${END} >= ${night}) + (${RUNS_OVER_NEW_YEAR}) > 1`;
const isInSeason = (night: string): Condition => ({
  sql: seasonContainsNight('?'),
  params: [night, night],
});

const hasSeason = (conditions: readonly Condition[]): Condition => {
  const {sql, params} = allOf(conditions);
  return {
    sql: `EXISTS (SELECT 1 FROM Prices WHERE suggestion_id = Suggestions.id AND ${sql})`,
    params,
  };
};

/** One condition for all nights: with one for each, SQLite would take seconds for a long stay. */
const isOpenOnAllNights = (nights: readonly string[]): Condition => ({
  sql: `NOT EXISTS (
    SELECT 1 FROM json_each(?) AS night
    WHERE NOT ${hasSeason([{sql: seasonContainsNight('night.value'), params: []}]).sql}
  )`,
  params: [JSON.stringify(nights)],
});
