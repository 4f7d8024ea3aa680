import {fold} from '../world/fold';
import {locales, type Locale, type Place, type Site} from '../world/model';
import {world} from '../world/world';

/** The place with those around it, the nearest first. */
export const placesAround = (place: Place) => [
  place,
  ...place.parentIds.map((id) => world.placeById(id)!),
];

/** In every language, the one of the place first. */
export const allNames = ({localName, names}: Place) => [
  ...new Set([localName, ...locales.map((locale) => names[locale])]),
];

/** "Utrecht, Nederland": a region that is called like its city isn't said twice. */
export const subtitleOf = (site: Site, locale: Locale) => {
  const names = placesAround(world.placeById(site.cityId)!).map(({names}) => names[locale]);
  return [...new Set(names)].join(', ');
};

/** "Utrecht, Nederland" for Zeist. */
export const namesAround = (place: Place, locale: Locale) =>
  placesAround(place)
    .slice(1)
    .map(({names}) => names[locale])
    .join(', ');

/** "/nederland/utrecht/zeist/12345/de-boshoek"; the website puts the language in front. */
export const permalinkOf = (site: Site, locale: Locale) =>
  `${pathOf(world.placeById(site.cityId)!, locale)}/${site.sitecode}/${slug(site.name)}`;

export const translatedPermalinksOf = (site: Site) =>
  locales.map((locale) => ({locale, permalink: permalinkOf(site, locale)}));

/** "/nederland/utrecht/zeist" */
export const pathOf = (place: Place, locale: Locale) =>
  placesAround(place)
    .map(({names}) => `/${slug(names[locale])}`)
    .reverse()
    .join('');

export const slug = (name: string) => fold(name).replaceAll(' ', '-');
