import type {RentalUnitPricingResponse} from '@/api/apiV2/types.gen';
import type {DayOfYear, RentalUnit, Site} from '../world/model';
import {random} from '../world/random';
import {isInSeason} from './seasons';

export interface Stay {
  /** Without nights, the price is that of one night in the most expensive season. */
  nights?: readonly DayOfYear[];
  persons?: number;
  pets?: number;
}

/** Undefined if the unit is too small or taken, or if the site is closed. */
export const priceOfStay = (
  unit: RentalUnit,
  site: Site,
  {nights, persons = 0, pets = 0}: Stay,
): RentalUnitPricingResponse | undefined => {
  const isFitting = unit.maxGuests >= persons && unit.petsAllowed >= pets;
  if (!isFitting || (nights && (!isOpen(site, nights) || isBooked(unit, nights)))) return undefined;
  const extra = PRICE_PER_EXTRA_PERSON * Math.max(0, persons - 2);
  const prices = (nights ?? [undefined]).map(
    (night) => Math.round(unit.perNight * priceFactorOn(site, night)) + extra,
  );
  const totalPrice = prices.reduce((sum, price) => sum + price, 0);
  const duration = prices.length;
  return {pricePerNight: Math.round((totalPrice / duration) * 100) / 100, totalPrice, duration};
};

export const isOpen = (site: Site, nights: readonly DayOfYear[]) =>
  nights.every((night) => site.prices.some((price) => isInSeason(night, price)));

/** Euros per night for each person after the second. */
const PRICE_PER_EXTRA_PERSON = 4;

/** A night's share of the highest price: units follow the seasons of the site's own prices. */
const priceFactorOn = ({prices}: Site, night?: DayOfYear) => {
  const season = night && prices.find((price) => isInSeason(night, price));
  const highest = Math.max(...prices.map(({total}) => total ?? 0));
  return season && season.total && highest ? season.total / highest : 1;
};

/** Invents bookings by others, of about ten days: "07-1" stands for 10 to 19 July. */
const isBooked = ({id}: RentalUnit, nights: readonly DayOfYear[]) =>
  nights.some((night) => random(0, `${id} taken ${night.slice(0, 4)}`) < 0.15);
