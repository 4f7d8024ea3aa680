import {dayOfYear, isInSeason} from '../search/seasons';
import {locales, type Locale, type Review, type Texts} from './model';
import {inventTraveller} from './people';
import {randomInteger, random, pick, shuffled, pickWeighted} from './random';
import {starsOf} from './ratings';
import {day, type SiteContext} from './siteContext';
import {mapLocales, fill, readSentences, headingsWhere} from './texts';

/** The newest first. Each is written in one language and translated into the others. */
export const writeReviews = (context: SiteContext, now: number): Review[] =>
  Array.from({length: context.site.reviewCount}, (_, index) =>
    writeReview(context, index, now),
  ).sort((a, b) => b.createdAt.localeCompare(a.createdAt));

const writeReview = (context: SiteContext, index: number, now: number): Review => {
  const {site, language} = context;
  const key = site.id * 1000 + index;
  const rating = starsOf(site.id, index);
  const originalLocale = pickWeighted<Locale>(
    // The local language is the most frequent, followed by those of people who travel a lot.
    {
      nl: 4,
      de: 4,
      fr: 3,
      en: 2,
      it: 1.5,
      es: 1,
      [language]: locales.some((l) => l === language) ? 6 : 0,
    },
    key,
    'locale',
  );
  const created = visitDay(context, key, now);
  const createdAt = new Date(created).toISOString();
  return {
    id: `${key}`,
    siteId: site.id,
    rating,
    originalLocale,
    texts: join(sentencesFor(context, key, rating), context),
    by: inventTraveller(key, originalLocale),
    createdAt,
    modifiedAt: createdAt,
    ...(site.hostId &&
      random(key, 'reply') < (rating < 4 ? 0.6 : 0.3) &&
      reply(context, key, rating, created, now)),
    ...(index === 0 && rating === 5 && site.hostId && {isPinned: true}),
  };
};

/** Invents the day of a visit: before today, in the open season, and mostly in summer. */
const visitDay = ({site}: SiteContext, key: number, now: number): number => {
  const opened = Date.parse(site.createdAt);
  const days = (now - opened) / day - 1;
  const hour = randomInteger(8, 21, key, 'hour') * 3_600_000;
  for (let attempt = 0; ; attempt++) {
    const ago = 1 + Math.floor(days * random(key, `visit${attempt}`) ** 1.2);
    const time = now - ago * day + hour;
    const date = dayOfYear(new Date(time));
    const isOpen = !site.prices.length || site.prices.some((price) => isInSeason(date, price));
    const isLikely = ('04-01' < date && date < '10-20') || random(key, `cold${attempt}`) < 0.2;
    if ((isOpen && isLikely) || attempt > 30) return time;
  }
};

const openings = {5: 'five', 4: 'four', 3: 'three', 2: 'two', 1: 'one'} as const;

const sentencesFor = (context: SiteContext, key: number, rating: Review['rating']): Texts[] => {
  const {siteKind, site} = context;
  const say = (heading: string) => pick(readSentences('reviews.txt')[heading]!, key, heading);
  if (siteKind === 'service') return [say(rating > 2 ? 'goodService' : 'badService')];
  const praise = shuffled(praiseOf(context), key, 'praise');
  const complaints = shuffled(complaintsOf(context), key, 'blame');
  const reasonCount = Math.floor(random(key, 'chatty') * 3);
  const reasons = {
    5: praise.slice(0, reasonCount),
    4: [
      ...praise.slice(0, reasonCount),
      ...(random(key, 'but') < 0.25 ? complaints.slice(0, 1) : []),
    ],
    3: [praise[0]!, complaints[0]!],
    2: complaints.slice(0, 1 + (reasonCount > 1 ? 1 : 0)),
    1: complaints.slice(0, 1 + (reasonCount > 0 ? 1 : 0)),
  }[rating];
  const tips = headingsWhere({
    tip: true,
    tipEarly: site.type === 'camperplace' && site.bookingSystem === 'NONE',
    tipCoins: site.prices.some(({total}) => total),
  });
  const tip = rating > 2 && random(key, 'tip') < 0.12 ? [pick(tips, key, 'which tip')] : [];
  return [openings[rating], ...reasons, ...tip].map(say);
};

/** Only praises what the site has. */
const praiseOf = ({site, siteKind, water, landscape}: SiteContext) =>
  headingsWhere({
    good: true,
    goodHost: site.hostId,
    goodWashrooms: hasWashrooms(site),
    goodWater: water,
    goodMountains: landscape?.kind === 'mountains',
    goodFree: site.prices.some(({total}) => total === 0),
    goodFarm: siteKind === 'farm',
    goodWinery: siteKind === 'winery',
    goodInn: siteKind === 'inn',
  });

const complaintsOf = ({site}: SiteContext) =>
  headingsWhere({
    bad: true,
    badCrowd: (site.limits.spots ?? 0) > 8,
    badWashrooms: hasWashrooms(site),
    badPrice: site.prices.some(({total}) => total),
    badGrass: site.terrain.includes('grass'),
    badInternet: site.type === 'camping' && site.amenities.some(({type}) => type === 'internet'),
  });

const hasWashrooms = ({amenities}: SiteContext['site']) =>
  ['toilet', 'shower'].every((code) => amenities.some(({type}) => type === code));

const reply = (
  context: SiteContext,
  key: number,
  rating: number,
  reviewed: number,
  now: number,
) => {
  const mood = rating > 3 ? 'thanks' : 'sorry';
  const created = Math.min(reviewed + randomInteger(4, 96, key, 'patience') * 3_600_000, now);
  const {language} = context;
  return {
    reply: {
      id: `${key}-reply`,
      originalLocale: locales.find((locale) => locale === language) ?? 'en',
      texts: join([pick(readSentences('reviews.txt')[mood]!, key, mood)], context),
      createdAt: new Date(created).toISOString(),
    },
  };
};

const join = (sentences: Texts[], {city}: SiteContext): Texts =>
  mapLocales((locale) =>
    sentences.map((texts) => fill(texts[locale], locale, {town: city.names[locale]})).join(' '),
  );
