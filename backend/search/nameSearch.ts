import type {Place, Site} from '../world/model';
import {world} from '../world/world';
import {allNames} from './names';
import {normalizeText} from '../world/normalizeText';

/**
 * Joins normalized names with line breaks, so that a search can tell where a name starts and ends.
 */
export const joinNames = (names: string[]) =>
  `\n${[...new Set(names)].map(normalizeText).join('\n')}\n`;

export const namesOfSite = (site: Site) => {
  const known = siteNames.get(site);
  if (known) return known;
  const names = joinNames([site.name, `${site.sitecode}`]);
  siteNames.set(site, names);
  return names;
};
const siteNames = new WeakMap<Site, string>();

/**
 * Finds places with a name in which a word starts with `typed`, which must be normalized. All
 * 60,000 are in one long text, each with its index after its names: searching that is ten times as
 * fast as checking each place.
 */
export const findPlaces = (typed: string) => {
  allPlaces ??= world.places
    .map((place, index) => `${joinNames(allNames(place))}#${index}`)
    .join('');
  const found = new Set<Place>();
  for (const word of [`\n${typed}`, ` ${typed}`]) {
    let at = allPlaces.indexOf(word);
    while (at >= 0) {
      const number = allPlaces.indexOf('#', at) + 1;
      found.add(world.places[parseInt(allPlaces.slice(number, number + 6), 10)]);
      at = allPlaces.indexOf(word, number);
    }
  }
  return [...found];
};
let allPlaces: string | undefined;
