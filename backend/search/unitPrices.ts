import type {RentalUnitPricingResponse} from '@/api/apiV2/types.gen';
import type {DayOfYear, RentalUnit, Site} from '../world/model';
import {chance} from '../world/random';
import {isInSeason} from './seasons';

export interface Stay {
  /** Without them the price is that of any night in the best season. */
  nights?: readonly DayOfYear[];
  persons?: number;
  pets?: number;
}

/** None for a unit that is too small for the party or taken, and none while the site is closed. */
export const priceOfStay = (
  unit: RentalUnit,
  site: Site,
  {nights, persons = 0, pets = 0}: Stay,
): RentalUnitPricingResponse | undefined => {
  const isFitting = unit.maxGuests >= persons && unit.petsAllowed >= pets;
  if (!isFitting || (nights && (!isOpen(site, nights) || isTaken(unit, nights)))) return undefined;
  const extra = EXTRA_PERSON * Math.max(0, persons - 2);
  const prices = (nights ?? [undefined]).map(
    (night) => Math.round(unit.perNight * shareOn(site, night)) + extra,
  );
  const totalPrice = prices.reduce((sum, price) => sum + price, 0);
  const duration = prices.length;
  return {pricePerNight: Math.round((totalPrice / duration) * 100) / 100, totalPrice, duration};
};

export const isOpen = (site: Site, nights: readonly DayOfYear[]) =>
  nights.every((night) => site.prices.some((price) => isInSeason(night, price)));

/** Euros a night for everybody beyond two. */
const EXTRA_PERSON = 4;

/** Units get cheaper and dearer with the place itself. */
const shareOn = ({prices}: Site, night?: DayOfYear) => {
  const season = night && prices.find((price) => isInSeason(night, price));
  const highest = Math.max(...prices.map(({total}) => total ?? 0));
  return season && season.total && highest ? season.total / highest : 1;
};

/** Now and then somebody else has it, for about ten days: "07-1" stands for the 10th to the 19th of July. */
const isTaken = ({id}: RentalUnit, nights: readonly DayOfYear[]) =>
  nights.some((night) => chance(0, `${id} taken ${night.slice(0, 4)}`) < 0.15);
