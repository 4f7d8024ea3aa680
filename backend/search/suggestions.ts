import type {PlaceSuggestion, PoiSuggestion} from '@/api/search/types.gen';
import type {Locale, Place, Point, Site} from '../world/model';
import {distanceBetween} from './geo';
import {fold} from '../world/fold';
import {findPlaces, joinNames, namesOfSite} from './nameSearch';
import {toFeature, toPlace, toSite} from './suggestionRecords';

export interface SuggestionQuestion {
  text: string;
  locale: Locale;
  sites: readonly Site[];
  /** How sites are told: as what they are, as features of the map among others, or not at all. */
  sitesAs?: 'sites' | 'features';
  /** What lies near goes before what is big. */
  near?: Point;
}

/** What somebody may mean who typed this much of a name or a sitecode, the likeliest first. */
export const suggest = ({
  text,
  locale,
  sites,
  sitesAs,
  near,
}: SuggestionQuestion): (PlaceSuggestion | PoiSuggestion)[] => {
  const typed = fold(text);
  if (!typed) return [];
  const toSuggestion = sitesAs === 'sites' ? toSite : toFeature;
  const worthOf = (item: Point, size: number) =>
    near
      ? AT_THE_SPOT - 2 * Math.log10(1 + distanceBetween(near, item) / 1000)
      : Math.log10(1 + size);
  const named = findPlaces(typed);
  const places = findBest(named, (place) => {
    const names = joinNames([place.names[locale], place.localName]);
    return worths[fitIn(names, typed) ?? 'indirectly'] + worthOf(place, sizeOf(place));
  });
  // Who types a city may look for the sites there.
  const cities = new Set(named.map(({id}) => id));
  const known = findBest(sitesAs ? sites : [], (site) => {
    const fit = fitIn(namesOfSite(site), typed) ?? (cities.has(site.cityId) && 'indirectly');
    return fit ? worths[fit] + worthOf(site, site.reviewCount) : undefined;
  });
  return [
    ...places.map(({item, worth}) => ({worth, suggestion: toPlace(item, locale)})),
    ...known.map(({item, worth}) => ({worth, suggestion: toSuggestion(item, locale)})),
  ]
    .sort((a, b) => b.worth - a.worth)
    .map(({suggestion}) => suggestion);
};

const findBest = <Item>(items: readonly Item[], worthOf: (item: Item) => number | undefined) => {
  const found: {item: Item; worth: number}[] = [];
  for (const item of items) {
    const worth = worthOf(item);
    if (worth !== undefined) found.push({item, worth});
  }
  return found.sort((a, b) => b.worth - a.worth).slice(0, MOST);
};

/** Of places and of sites, so that neither crowds out the other. */
const MOST = 8;

/**
 * How well the typed text fits, counted in powers of ten: as the whole name it makes a village equal
 * to a town ten times as big whose name only begins with it.
 */
const worths = {wholeName: 2, beginning: 1, laterWord: 0.5, indirectly: 0};
/** As much as a city of a million. */
const AT_THE_SPOT = 6;

const fitIn = (names: string, typed: string): keyof typeof worths | undefined => {
  if (names.includes(`\n${typed}`)) {
    return names.includes(`\n${typed}\n`) ? 'wholeName' : 'beginning';
  }
  return names.includes(` ${typed}`) ? 'laterWord' : undefined;
};

/** A region that is called like its capital comes after it. */
const sizeOf = ({type, population}: Place) => population ?? (type === 'country' ? 1e9 : 1e5);
