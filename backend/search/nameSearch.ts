import type {Place, Site} from '../world/model';
import {world} from '../world/world';
import {allNames} from './names';
import {fold} from '../world/fold';

/** Folded and between line ends, so that one look finds where a name begins and stops. */
export const joinNames = (names: string[]) => `\n${[...new Set(names)].map(fold).join('\n')}\n`;

export const namesOfSite = (site: Site) => {
  const known = siteNames.get(site);
  if (known) return known;
  const names = joinNames([site.name, `${site.sitecode}`]);
  siteNames.set(site, names);
  return names;
};
const siteNames = new WeakMap<Site, string>();

/**
 * The places of which a word in some name begins with the folded text. All 60,000 stand in one long
 * text, each with its number behind its names: reading that is ten times as fast as looking at each.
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
