import type {SurroundingsCode} from './codes';
import {highestPrice, seasonOf, toAmount, toDay, toDistance, toNumber} from './figures';
import type {Locale, Texts} from './model';
import {chance, pick, shuffled} from './random';
import type {Spot} from './spot';
import {eachLocale, fill, readSentences, when} from './texts';

/**
 * Writes the description of a site: an opening for its kind, then a few sentences that fit its
 * facilities and surroundings. Their choice and order differ from site to site.
 */
export const describeSpot = (spot: Spot): Texts => {
  const {site, setting} = spot;
  const opening = pick(openingsFor(spot), site.id, 'opening');
  const choose = (file: string, keys: readonly string[], count: number) =>
    shuffled(keys, site.id, file)
      .slice(0, count)
      .map((key) => pick(readSentences(file)[key]!, site.id, key));

  const talk = setting === 'service' ? 0 : 1 + Math.floor(chance(site.id, 'talkative') * 2.6);
  const around = choose('around.txt', aroundOf(spot), Math.min(talk, 2));
  const comfort = choose('comfort.txt', comfortOf(spot), talk);
  const rules = choose('rules.txt', rulesOf(spot), Math.max(1, Math.min(talk, 2)));
  const middle = chance(site.id, 'order') < 0.5 ? [...around, ...comfort] : [...comfort, ...around];
  const sentences = [opening, ...middle, ...rules];
  return eachLocale((locale) =>
    sentences.map((texts) => fill(texts[locale], locale, valuesFor(spot, locale))).join(' '),
  );
};

const openingsFor = ({site, setting}: Spot): readonly Texts[] => {
  const openings = readSentences('openings.txt');
  const isSmall = setting === 'campsite' && (site.limits.spots ?? 999) < 30;
  return isSmall ? openings['smallCampsite']!.concat(openings['campsite']!) : openings[setting]!;
};

const valuesFor = (spot: Spot, locale: Locale): Record<string, string> => {
  const {site, city, distance, landscape} = spot;
  const season = site.prices[0];
  const {length, stay, spots} = site.limits;
  return {
    town: city.names[locale],
    distance: toDistance(distance, locale),
    landscape: landscape?.where[locale] ?? '',
    spots: `${spots}`,
    ampere: `${site.amenities.find(({ampere}) => ampere)?.ampere}`,
    length: toNumber(length ?? 0, locale),
    nights: `${(stay ?? 0) / 24}`,
    ...(season && {
      price: toAmount(highestPrice(site) ?? 0, season.currency, locale),
      from: toDay(season.from, locale),
      to: toDay(season.to, locale),
    }),
  };
};

const aroundOf = ({site, setting, water, landscape, distance}: Spot): string[] => {
  const near = (code: SurroundingsCode) => site.surroundings.includes(code);
  const said = when({
    [water ?? 'inland']: water !== undefined,
    [landscape?.kind === 'vineyards' ? 'vineyards' : 'mountains']: landscape !== undefined,
  });
  // Mostly, sites with water, mountains or vineyards nearby only mention those.
  if (said.length && chance(site.id, 'special') < 0.7) return said;
  return [
    ...said,
    ...when({
      forest: near('inAForestedArea') && distance > 1.5,
      hiking: near('hiking'),
      cycle: near('cycle'),
      ski: near('ski'),
      fish: near('fish') && water !== undefined && water !== 'sea',
      supermarket: near('supermarket'),
      restaurant: near('restaurant_near') && setting !== 'inn',
      transport: near('publicTransportNear') && near('city_near'),
      centre: near('inCityCenter'),
      pool: near('swimmingPool') && setting !== 'spa',
    }),
  ];
};

const comfortOf = ({site, setting}: Spot): string[] => {
  const has = (code: string) => site.amenities.some(({type}) => type === code);
  const ground = (code: string) => site.terrain.includes(code);
  const {spots} = site.limits;
  const isStaffed = ['campsite', 'park', 'marina'].includes(setting);
  return when({
    grass: ground('grass') && !ground('hardened') && setting !== 'garden',
    paved: ground('hardened') && !ground('grass'),
    mixed: ground('hardened') && ground('grass') && spots !== 1,
    one: spots === 1,
    few: spots !== null && spots > 2 && spots < 16,
    many: spots !== null && spots > 60 && spots < 999,
    services: has('water') && has('electricity') && has('dischargeToilet'),
    electricity: site.amenities.some(({ampere}) => ampere),
    washrooms: has('toilet') && has('shower'),
    bare: !has('water') && !has('electricity'),
    bread: has('rollsService'),
    internet: has('internet') && isStaffed,
    laundry: has('clothesWashDry') && isStaffed,
    playground: has('playground'),
    swimming: has('swimmingPool'),
    campfire: has('campfire'),
    farmshop: has('shopOrKiosk') && setting === 'farm',
    shop: has('shopOrKiosk') && setting === 'campsite',
    bikes: has('bicycleRental'),
    naturist: has('nudism'),
  });
};

const rulesOf = ({site, setting}: Spot): string[] => {
  const has = (code: string) => site.amenities.some(({type}) => type === code);
  const price = highestPrice(site);
  const season = seasonOf(site);
  const {stay, length} = site.limits;
  if (setting === 'service') return when({allYear: season === 'allYear'});
  return when({
    free: price === 0,
    price: price !== null && price > 0,
    twoPrices: site.prices.length > 1 && price !== null,
    ...(season && {[season]: true}),
    oneNight: stay === 24,
    someNights: stay !== null && stay > 24 && stay < 9999,
    length: length !== null && length < 9,
    noChairs: !has('campingBehaviour') && ['town', 'spa', 'gate'].includes(setting),
    noDogs: !has('dogsAllowed'),
    book: site.bookingSystem !== 'NONE',
  });
};
