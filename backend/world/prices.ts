import type {Price} from './model';
import {randomInteger, random, pickWeighted} from './random';
import {siteKinds} from './siteKinds';
import type {SiteKind, Surroundings} from './siteContext';

type SeasonPlan = 'whole' | 'summer' | 'two';

const seasonPlanWeights: Partial<Record<SiteKind, Partial<Record<SeasonPlan, number>>>> = {
  campsite: {summer: 6, two: 4, whole: 2},
  garden: {summer: 1},
  marina: {summer: 4, whole: 3, two: 2},
  farm: {summer: 2, whole: 3},
  park: {whole: 6, two: 4},
};

/** A few sites have no prices at all, and of a few only the season is known. */
export const pricesOf = (
  id: number,
  siteKind: SiteKind,
  {country, landscape}: Pick<Surroundings, 'country' | 'landscape'>,
): Price[] => {
  if (random(id, 'no prices') < 0.02) return [];
  const {price, free} = siteKinds[siteKind];
  const isFree = random(id, 'free') < free;
  const isKnown = isFree || random(id, 'null price') > 0.03;
  const base = isFree ? 0 : price[0] + random(id, 'price') * (price[1] - price[0]);
  const tax = isFree || random(id, 'tax') < 0.5 ? 0 : randomInteger(1, 3, id, 'tax') * 0.5;

  const period = (from: string, to: string, factor = 1): Price => {
    const perNight = isKnown ? round(base * factor * country.priceLevel, country.coin) : null;
    const touristTax = perNight === null ? null : round(tax * country.priceLevel, country.coin);
    const total = perNight === null ? null : perNight + touristTax!;
    return {from, to, perNight, total, touristTax, currency: country.currency};
  };

  const hasSnow = landscape?.kind === 'mountains' && siteKind !== 'farm' && siteKind !== 'garden';
  if (hasSnow && !isFree && random(id, 'snow') < 0.08) return [period('12-01', '04-15')];
  switch (pickWeighted<SeasonPlan>(seasonPlanWeights[siteKind] ?? {whole: 1}, id, 'year')) {
    case 'whole':
      return [period('01-01', '12-31')];
    case 'summer':
      if (siteKinds[siteKind].type === 'camping' && random(id, 'calculated') < 0.15) {
        return [
          period('04-01', '05-31', 0.8),
          period('06-01', '07-05'),
          period('07-06', '08-25', 1.4),
          period('08-26', '10-15', 0.8),
        ];
      }
      return [random(id, 'easter') < 0.5 ? period('04-01', '10-31') : period('04-15', '09-30')];
    case 'two':
      return hasSnow
        ? [period('12-15', '04-15', 1.3), period('05-01', '10-31')]
        : [period('05-01', '09-15', 1.3), period('09-16', '04-30')];
  }
};

const round = (amount: number, coin: number) => Math.round(amount / coin) * coin;
