import {readLines} from './data';
import type {Place, Point, Site} from './model';
import type {Places} from './places';
import {randomInteger, random, pick} from './random';
import {fillPattern, wordsFor} from './words';

export type WriteAddress = (id: number, city: Place, language: string) => Site['address'];

/** Invents addresses in the format of each country. */
export const createAddressBook = (places: Places): WriteAddress => {
  const postcodes = createPostcodes(places);
  return (id, city, language) => ({
    street: pick(wordsFor(language, 'street'), id, 'street'),
    houseNumber: houseNumber(id, language),
    postalCode: postcodes(id, city),
  });
};

const houseNumber = (id: number, language: string) => {
  // Remote sites often have no house number.
  if (random(id, 'no number') < 0.15) return '';
  const number = randomInteger(1, random(id, 'long street') < 0.3 ? 180 : 45, id, 'house');
  if (random(id, 'house letter') > 0.1) return `${number}`;
  return language === 'fr' ? `${number} bis` : `${number}${pick(['a', 'b'], id, 'letter')}`;
};

/** Postcodes start like that of the nearest town in `postcodes.txt`, so they suit the area. */
const createPostcodes = (places: Places) => {
  const areas = new Map(
    readLines('postcodes.txt').map((line) => {
      const [, country, pattern, list] = /^(..) (.+?) =(?: (.+))?$/.exec(line)!;
      const known = (list?.split(' | ') ?? []).map((area) => {
        const [prefix, name] = area.split(/ (.+)/) as [string, string];
        return {prefix, town: places.cityNamed(`${country} ${name}`)};
      });
      return [country!, {pattern: pattern!, known}];
    }),
  );
  return (id: number, city: Place): string => {
    const {pattern, known} = areas.get(city.countryCode)!;
    const prefix =
      city.countryCode === 'FR'
        ? places.regionCode(city.parentIds[0]!).slice(3).replace(/[AB]/, '0')
        : nearest(known, city).prefix;
    const isPerStreet = pattern.includes('@');
    return fillPattern(startWith(pattern, prefix), isPerStreet ? id : city.id, 'postcode');
  };
};

const nearest = <T extends {town: Point}>(areas: readonly T[], {lat, lon}: Point): T => {
  const narrowing = Math.cos((lat * Math.PI) / 180);
  const distance = ({town}: T) => (town.lat - lat) ** 2 + ((town.lon - lon) * narrowing) ** 2;
  return areas.reduce((best, area) => (distance(area) < distance(best) ? area : best));
};

/** Puts the prefix in place of a "*" at the start, or its digits in place of the first "#"s. */
const startWith = (pattern: string, prefix: string) => {
  if (pattern.startsWith('*')) return `${prefix}${pattern.slice(1)}`;
  let at = 0;
  return pattern.replace(/#/g, (sign) => prefix[at++] ?? sign);
};
