import {inEuros} from '../world/countries';
import type {DayOfYear, Price, Site} from '../world/model';
import {isInSeason} from './seasons';

/** Euros per night for two people, including taxes. Null if the price is unknown. */
export const eurosOf = ({total, currency}: Price) =>
  total === null ? null : inEuros(total, currency);

/** The price on a day. Null if it is unknown or the site is closed. */
export const priceOn = (site: Site, day: DayOfYear) => {
  const season = site.prices.find((price) => isInSeason(day, price));
  return season ? eurosOf(season) : null;
};

/** The price range that a price is in. Free sites have none, and the app shows them as free. */
export const priceRangeOf = (price: number | null) => {
  if (price === 0) return undefined;
  if (price === null) return {min: null, max: null};
  const above = priceBounds.findIndex((bound) => price < bound);
  return above < 0
    ? {min: priceBounds.at(-1)!, max: null}
    : {min: priceBounds[above - 1], max: priceBounds[above]};
};

const priceBounds = [0, 5, 10, 15, 20, 25, 35, 50, 75, 100];
