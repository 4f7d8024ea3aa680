import {landscapePath} from '../pictures/paths';
import type {Company} from './model';
import type {Places} from './places';
import {random, pick} from './random';
import {languageOf, wordsFor} from './words';

/** Motorhome workshops and dealers, in larger towns. */
export const buildCompanies = (places: Places): Company[] =>
  places.cities
    .filter(({id, population}) => (population ?? 0) > 60_000 && random(id, 'company') < 0.12)
    .map((city, index) => {
      const language = languageOf(places.regionCode(city.parentIds[0]!));
      const owner = pick(wordsFor(language, 'person'), city.id, 'owner');
      return {
        id: 700 + index,
        name: (trades[language] ?? '{owner} Camper Service').replace('{owner}', owner),
        lat: city.lat + (random(city.id, 'north') - 0.5) * 0.03,
        lon: city.lon + (random(city.id, 'east') - 0.5) * 0.03,
        cityId: city.id,
        regionIds: [city.parentIds[0]!],
        countryId: city.parentIds[1]!,
        ...(random(city.id, 'photo') < 0.8 && {photo: landscapePath(city.id)}),
      };
    });

const trades: Record<string, string> = {
  nl: '{owner} Campers',
  de: 'Reisemobile {owner}',
  fr: '{owner} Camping-Cars',
  it: '{owner} Caravan',
  es: 'Autocaravanas {owner}',
  en: '{owner} Motorhomes',
  pt: '{owner} Autocaravanas',
  sv: '{owner}s Husbilar',
  da: '{owner} Autocampere',
  no: '{owner} Bobil',
  pl: '{owner} Kampery',
  cs: '{owner} Karavany',
};
