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
  /** Whether sites come as sites or as features of OpenStreetMap. If absent, they are left out. */
  sitesAs?: 'sites' | 'features';
  /** If given, near places come before large ones. */
  near?: Point;
}

/** Suggestions for the start of a name or a sitecode, the best match first. */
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
  // Users who type a city may look for the sites in it.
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

/** The limit for places and for sites, each on its own, so that neither crowds out the other. */
const MOST = 8;

/** Points for how well the text matches. One point is worth ten times as many inhabitants. */
const worths = {wholeName: 2, beginning: 1, laterWord: 0.5, indirectly: 0};
/** The points of a place at the user's position: as many as for a city of a million. */
const AT_THE_SPOT = 6;

const fitIn = (names: string, typed: string): keyof typeof worths | undefined => {
  if (names.includes(`\n${typed}`)) {
    return names.includes(`\n${typed}\n`) ? 'wholeName' : 'beginning';
  }
  return names.includes(` ${typed}`) ? 'laterWord' : undefined;
};

/** Regions count as 100,000 people, so that a large city comes before its region. */
const sizeOf = ({type, population}: Place) => population ?? (type === 'country' ? 1e9 : 1e5);
