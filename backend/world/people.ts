import {facePath} from '../pictures/paths';
import type {Locale, Person} from './model';
import {randomInteger, random, pick} from './random';
import {wordsFor} from './words';

const and: Record<Locale, string> = {nl: 'en', en: 'and', de: 'und', fr: 'et', es: 'y', it: 'e'};

export const coupleName = (locale: Locale, woman: string, man: string) => {
  // In Spanish, "y" becomes "e" before a name that starts with the same sound: "Ana e Ignacio".
  const isSame = locale === 'es' && /^(I|Hi)/.test(man);
  return `${woman} ${isSame ? 'e' : and[locale]} ${man}`;
};

/** Invents the author of a review: a couple, a nickname or one person, sometimes with a picture. */
export const inventTraveller = (key: number, locale: Locale): Person => {
  const woman = pick(wordsFor(locale, 'woman'), key, 'woman');
  const man = pick(wordsFor(locale, 'man'), key, 'man');
  const surname = pick(wordsFor(locale, 'person'), key, 'surname');
  const looks = random(key, 'looks') < 0.5 ? 'woman' : 'man';
  const first = looks === 'woman' ? woman : man;
  const kind = random(key, 'kind of name');
  if (kind < 0.2) return {name: coupleName(locale, woman, man)};
  if (kind < 0.35)
    return {
      name: `${first.toLowerCase().replace(/[^a-z]/g, '')}${randomInteger(51, 89, key, 'born')}`,
    };
  const name = kind < 0.7 ? `${first} ${surname[0]}.` : first;
  return random(key, 'face') < 0.4 ? {name, avatar: facePath(name, looks)} : {name};
};

/** Invents a host. `nameSite` picks the same names, so "Chez Martine" belongs to Martine. */
export const inventHost = (key: number, language: string) => {
  const woman = pick(wordsFor(language, 'woman'), key, 'woman');
  const man = pick(wordsFor(language, 'man'), key, 'man');
  const surname = pick(wordsFor(language, 'person'), key, 'person');
  const looks = random(key, 'host looks') < 0.5 ? 'woman' : 'man';
  const name = `${looks === 'woman' ? woman : man} ${surname}`;
  return {woman, man, person: {name, avatar: facePath(name, looks)}};
};
