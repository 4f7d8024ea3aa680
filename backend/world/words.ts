import {readLines} from './data';
import {randomInteger, pick} from './random';

/**
 * Words for the names of sites, streets and people, in the languages of Europe.
 * A line reads `language.kind = one | another`.
 */
const words = new Map<string, string[]>(
  readLines('names.txt')
    .map((line) => line.split(' = ') as [string, string])
    .map(([kind, list]) => [kind, list.split(' | ')]),
);

export const wordsFor = (language: string, kind: string): readonly string[] =>
  words.get(`${language}.${kind}`) ?? [];

/** The local language. It can differ within a country: French near Namur, Dutch near Gent. */
export const languageOf = (regionCode: string): string =>
  regionLanguages[regionCode] ?? countryLanguages[regionCode.slice(0, 2)]!;

const countryLanguages: Record<string, string> = {
  AD: 'ca',
  AL: 'sq',
  AT: 'de',
  BA: 'hr',
  BE: 'nl',
  BG: 'bg',
  CH: 'de',
  CZ: 'cs',
  DE: 'de',
  DK: 'da',
  EE: 'et',
  ES: 'es',
  FI: 'fi',
  FR: 'fr',
  GB: 'en',
  GR: 'el',
  HR: 'hr',
  HU: 'hu',
  IE: 'en',
  IS: 'is',
  IT: 'it',
  LT: 'lt',
  LU: 'fr',
  LV: 'lv',
  ME: 'hr',
  MK: 'hr',
  NL: 'nl',
  NO: 'no',
  PL: 'pl',
  PT: 'pt',
  RO: 'ro',
  RS: 'hr',
  SE: 'sv',
  SI: 'sl',
  SK: 'sk',
};

const inRegions = (country: string, language: string, regions: string) =>
  regions.split(' ').map((region) => [`${country}-${region}`, language]);

const regionLanguages: Record<string, string> = Object.fromEntries([
  ...inRegions('BE', 'fr', 'BRU WBR WHT WLG WLX WNA'),
  ...inRegions('CH', 'fr', 'FR GE JU NE VD VS'),
  ...inRegions('CH', 'it', 'TI'),
  ...inRegions('IT', 'de', 'BZ'),
]);

const letters = 'B D E G H J L N P R S T V X Z'.split(' ');

/** Replaces each `#` by a digit and each `@` by one of `letters`. */
export const fillPattern = (pattern: string, key: number, purpose: string): string =>
  pattern.replace(/[#@]/g, (sign, at: number) =>
    sign === '#'
      ? `${randomInteger(0, 9, key, `${purpose}${at}`)}`
      : pick(letters, key, `${purpose}${at}`),
  );
