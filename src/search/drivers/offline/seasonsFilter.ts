import {toYearlessSpans, type YearlessSpan} from '@/core/calendarDays';
import {readPeriod} from '@/locations/travelPeriod';
import {isWholePriceRange, type FilterSet, type FilterValue} from '../../filters';
import {allOf, anyOf, isBetween, toBounds, type Condition} from './condition';

/**
 * The conditions on prices and dates. A stay over New Year has two parts; a site needs a season in
 * the price range for each part.
 */
export const seasonsFilter = (filters: FilterSet) => {
  const prices = filters.flatMap(toPriceRange);
  const nights = filters.flatMap(toSpans).map(isOpenDuring);
  const wanted = nights.length ? nights.map((night) => [...prices, night]) : [prices];
  return {
    ofSites: wanted.filter(({length}) => length).map(hasSeason),
    /** Selects the seasons that match, whose prices the results show. */
    ofSeasons: allOf([...prices, anyOf(nights)]),
  };
};

const toPriceRange = ({field, value}: FilterValue) => {
  if (field !== 'filters.price' || !value) return [];
  const [least, most] = toBounds(value);
  return isWholePriceRange(least, most)
    ? []
    : anyOf([isBetween('price', least, most), INCOMPARABLE]);
};

/**
 * Filters are in euros, and the phone has no exchange rates. Prices in other currencies match any
 * range, or whole countries would have no results.
 */
const INCOMPARABLE: Condition = {sql: `currency <> 'EUR' AND price > 0`, params: []};

const toSpans = ({field, value}: FilterValue) => {
  const period = field === 'filters.price.date' && readPeriod(value);
  return period ? toYearlessSpans(period.fromDate, period.toDate) : [];
};

/** A season starts before the stay and ends after it. Over New Year, one of the two is enough. */
const isOpenDuring = ([first, last]: YearlessSpan): Condition => ({
  sql: `(${START} <= ?) + (${END} >= ?) + (${RUNS_OVER_NEW_YEAR}) > 1`,
  params: [toDayOfYear(first), toDayOfYear(last)],
});

// Seasons recur every year, so only the month and day of "1970-04-01" count.
const toDayOfYear = (day: string) => day.slice(5);
const START = 'SUBSTR(date_from, 6, 5)';
const END = 'SUBSTR(date_to, 6, 5)';
const RUNS_OVER_NEW_YEAR = `${END} < ${START} OR SUBSTR(date_to, 1, 4) > SUBSTR(date_from, 1, 4)`;

const hasSeason = (conditions: readonly Condition[]): Condition => {
  const {sql, params} = allOf(conditions);
  return {
    sql: `EXISTS (SELECT 1 FROM Prices WHERE suggestion_id = Suggestions.id AND ${sql})`,
    params,
  };
};
