import {facePath} from '../pictures/paths';
import {locales} from '../world/model';
import {random, pick} from '../world/random';
import {wordsFor} from '../world/words';
import type {Profile} from './profiles';

/** The profile of an invented reviewer. It isn't stored, but made from the username alone. */
export const findTraveller = (username: string): Profile | undefined => {
  const first = toPlainName(username.split(' ')[0]);
  const looks = (['woman', 'man'] as const).find((each) => firstNames[each].has(first));
  if (!looks) return undefined;
  const pickByUsername = <T>(list: readonly T[], purpose: string) =>
    pick(list, 0, `${username} ${purpose}`);
  const year = pickByUsername([2006, 2011, 2014, 2017, 2019, 2021, 2022], 'camper since');
  return {
    id: username,
    email: '',
    username,
    roles: ['USER'],
    // Couples have no picture.
    picture: /^\S+( \S\.)?$/.test(username) ? facePath(username, looks) : undefined,
    createdAt: `${year + 1}-05-01T08:00:00Z`,
    personalData: {
      firstName: '',
      lastName: '',
      country: '',
      language: 'en',
      camperSince: year,
      travelGroup: pickByUsername(
        ['PARTNERS', 'PARTNERS', 'SINGLES', 'FRIENDS', 'UNKNOWN'],
        'group',
      ),
      withPets: pickByUsername([true, false, null], 'pets'),
      motorhome: pickByUsername(motorhomes, 'motorhome'),
      isPrivate: random(0, `${username} private`) < 0.15,
    },
  };
};

/** "marie63" becomes "marie". */
const toPlainName = (name: string) => name.toLowerCase().replace(/[^a-z]/g, '');

const firstNames = {woman: new Set<string>(), man: new Set<string>()};
for (const looks of ['woman', 'man'] as const) {
  for (const name of locales.flatMap((locale) => wordsFor(locale, looks))) {
    firstNames[looks].add(toPlainName(name));
  }
}

const motorhomes: readonly Profile['personalData']['motorhome'][] = [
  undefined,
  {
    brand: 'Dethleffs',
    model: 'Trend',
    type: 'T 7057',
    assemblyYear: 2018,
    chassis: 'FIAT_DUCATO',
    category: 'HALFINTEGRAAL',
    possession: 'OWN',
    length: 7.41,
  },
  {
    brand: 'Pössl',
    model: '2Win',
    type: '',
    assemblyYear: 2020,
    chassis: 'FIAT_DUCATO',
    category: 'BUSCAMPER',
    possession: 'OWN',
    length: 5.99,
  },
  {
    brand: 'Carthago',
    model: 'Chic',
    type: 'C-Line',
    assemblyYear: 2016,
    chassis: 'FIAT_DUCATO',
    category: 'INTEGRAAL',
    possession: 'OWN',
    length: 7.25,
  },
];
