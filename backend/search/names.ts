import {normalizeText} from '../world/normalizeText';
import {locales, type Locale, type Place, type Site} from '../world/model';
import {world} from '../world/world';

/** The place itself, followed by the region and the country in which it lies. */
export const placeWithParents = (place: Place) => [
  place,
  ...place.parentIds.map((id) => world.placeById(id)!),
];

/** The names in all languages, the local one first. */
export const allNames = ({localName, names}: Place) => [
  ...new Set([localName, ...locales.map((locale) => names[locale])]),
];

/** Such as "Utrecht, Nederland". A region with the same name as its city isn't repeated. */
export const subtitleOf = (site: Site, locale: Locale) => {
  const names = placeWithParents(world.placeById(site.cityId)!).map(({names}) => names[locale]);
  return [...new Set(names)].join(', ');
};

/** The region and country of a place, such as "Utrecht, Nederland" for Zeist. */
export const parentNamesOf = (place: Place, locale: Locale) =>
  placeWithParents(place)
    .slice(1)
    .map(({names}) => names[locale])
    .join(', ');

/** Such as "/nederland/utrecht/zeist/12345/de-boshoek". The website adds the language in front. */
export const permalinkOf = (site: Site, locale: Locale) =>
  `${pathOf(world.placeById(site.cityId)!, locale)}/${site.sitecode}/${slug(site.name)}`;

export const translatedPermalinksOf = (site: Site) =>
  locales.map((locale) => ({locale, permalink: permalinkOf(site, locale)}));

/** "/nederland/utrecht/zeist" */
export const pathOf = (place: Place, locale: Locale) =>
  placeWithParents(place)
    .map(({names}) => `/${slug(names[locale])}`)
    .reverse()
    .join('');

export const slug = (name: string) => normalizeText(name).replaceAll(' ', '-');
