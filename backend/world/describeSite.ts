import type {SurroundingsCode} from './codes';
import {
  highestPrice,
  seasonOf,
  formatAmount,
  formatDay,
  formatDistance,
  formatNumber,
} from './formatValues';
import type {Locale, Texts} from './model';
import {random, pick, shuffled} from './random';
import type {SiteContext} from './siteContext';
import {mapLocales, fill, readSentences, headingsWhere} from './texts';

/**
 * Writes the description of a site: an opening for its kind, then a few sentences that fit its
 * facilities and surroundings. Their choice and order differ from site to site.
 */
export const describeSite = (context: SiteContext): Texts => {
  const {site, siteKind} = context;
  const opening = pick(openingsFor(context), site.id, 'opening');
  const choose = (file: string, keys: readonly string[], count: number) =>
    shuffled(keys, site.id, file)
      .slice(0, count)
      .map((key) => pick(readSentences(file)[key]!, site.id, key));

  const maxSentences =
    siteKind === 'service' ? 0 : 1 + Math.floor(random(site.id, 'talkative') * 2.6);
  const around = choose('around.txt', surroundingsHeadings(context), Math.min(maxSentences, 2));
  const comfort = choose('comfort.txt', comfortHeadings(context), maxSentences);
  const rules = choose('rules.txt', ruleHeadings(context), Math.max(1, Math.min(maxSentences, 2)));
  const middle = random(site.id, 'order') < 0.5 ? [...around, ...comfort] : [...comfort, ...around];
  const sentences = [opening, ...middle, ...rules];
  return mapLocales((locale) =>
    sentences.map((texts) => fill(texts[locale], locale, valuesFor(context, locale))).join(' '),
  );
};

const openingsFor = ({site, siteKind}: SiteContext): readonly Texts[] => {
  const openings = readSentences('openings.txt');
  const isSmall = siteKind === 'campsite' && (site.limits.spots ?? 999) < 30;
  return isSmall ? openings['smallCampsite']!.concat(openings['campsite']!) : openings[siteKind]!;
};

const valuesFor = (context: SiteContext, locale: Locale): Record<string, string> => {
  const {site, city, distance, landscape} = context;
  const season = site.prices[0];
  const {length, stay, spots} = site.limits;
  return {
    town: city.names[locale],
    distance: formatDistance(distance, locale),
    landscape: landscape?.where[locale] ?? '',
    spots: `${spots}`,
    ampere: `${site.amenities.find(({ampere}) => ampere)?.ampere}`,
    length: formatNumber(length ?? 0, locale),
    nights: `${(stay ?? 0) / 24}`,
    ...(season && {
      price: formatAmount(highestPrice(site) ?? 0, season.currency, locale),
      from: formatDay(season.from, locale),
      to: formatDay(season.to, locale),
    }),
  };
};

const surroundingsHeadings = ({
  site,
  siteKind,
  water,
  landscape,
  distance,
}: SiteContext): string[] => {
  const near = (code: SurroundingsCode) => site.surroundings.includes(code);
  const specialHeadings = headingsWhere({
    [water ?? 'inland']: water !== undefined,
    [landscape?.kind === 'vineyards' ? 'vineyards' : 'mountains']: landscape !== undefined,
  });
  // Mostly, sites with water, mountains or vineyards nearby only mention those.
  if (specialHeadings.length && random(site.id, 'special') < 0.7) return specialHeadings;
  return [
    ...specialHeadings,
    ...headingsWhere({
      forest: near('inAForestedArea') && distance > 1.5,
      hiking: near('hiking'),
      cycle: near('cycle'),
      ski: near('ski'),
      fish: near('fish') && water !== undefined && water !== 'sea',
      supermarket: near('supermarket'),
      restaurant: near('restaurant_near') && siteKind !== 'inn',
      transport: near('publicTransportNear') && near('city_near'),
      centre: near('inCityCenter'),
      pool: near('swimmingPool') && siteKind !== 'spa',
    }),
  ];
};

const comfortHeadings = ({site, siteKind}: SiteContext): string[] => {
  const has = (code: string) => site.amenities.some(({type}) => type === code);
  const ground = (code: string) => site.terrain.includes(code);
  const {spots} = site.limits;
  const isStaffed = ['campsite', 'park', 'marina'].includes(siteKind);
  return headingsWhere({
    grass: ground('grass') && !ground('hardened') && siteKind !== 'garden',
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
    farmshop: has('shopOrKiosk') && siteKind === 'farm',
    shop: has('shopOrKiosk') && siteKind === 'campsite',
    bikes: has('bicycleRental'),
    naturist: has('nudism'),
  });
};

const ruleHeadings = ({site, siteKind}: SiteContext): string[] => {
  const has = (code: string) => site.amenities.some(({type}) => type === code);
  const price = highestPrice(site);
  const season = seasonOf(site);
  const {stay, length} = site.limits;
  if (siteKind === 'service') return headingsWhere({allYear: season === 'allYear'});
  return headingsWhere({
    free: price === 0,
    price: price !== null && price > 0,
    twoPrices: site.prices.length > 1 && price !== null,
    ...(season && {[season]: true}),
    oneNight: stay === 24,
    someNights: stay !== null && stay > 24 && stay < 9999,
    length: length !== null && length < 9,
    noChairs: !has('campingBehaviour') && ['town', 'spa', 'gate'].includes(siteKind),
    noDogs: !has('dogsAllowed'),
    book: site.bookingSystem !== 'NONE',
  });
};
