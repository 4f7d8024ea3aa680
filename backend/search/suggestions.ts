import type {PlaceSuggestion, PoiSuggestion} from '@/api/search/types.gen';
import type {Locale, Place, Point, Site} from '../world/model';
import {distanceBetween} from './geo';
import {normalizeText} from '../world/normalizeText';
import {findPlaces, joinNames, namesOfSite} from './nameSearch';
import {toFeatureSuggestion, toPlaceSuggestion, toSiteSuggestion} from './suggestionRecords';

export interface SuggestionRequest {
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
}: SuggestionRequest): (PlaceSuggestion | PoiSuggestion)[] => {
  const typed = normalizeText(text);
  if (!typed) return [];
  const toSuggestion = sitesAs === 'sites' ? toSiteSuggestion : toFeatureSuggestion;
  const scoreOf = (item: Point, size: number) =>
    near
      ? SCORE_AT_POSITION - 2 * Math.log10(1 + distanceBetween(near, item) / 1000)
      : Math.log10(1 + size);
  const matchingPlaces = findPlaces(typed);
  const places = findBest(matchingPlaces, (place) => {
    const names = joinNames([place.names[locale], place.localName]);
    return matchScores[matchIn(names, typed) ?? 'indirectly'] + scoreOf(place, sizeOf(place));
  });
  // Users who type a city may look for the sites in it.
  const cities = new Set(matchingPlaces.map(({id}) => id));
  const matchingSites = findBest(sitesAs ? sites : [], (site) => {
    const match = matchIn(namesOfSite(site), typed) ?? (cities.has(site.cityId) && 'indirectly');
    return match ? matchScores[match] + scoreOf(site, site.reviewCount) : undefined;
  });
  return [
    ...places.map(({item, score}) => ({score, suggestion: toPlaceSuggestion(item, locale)})),
    ...matchingSites.map(({item, score}) => ({score, suggestion: toSuggestion(item, locale)})),
  ]
    .sort((a, b) => b.score - a.score)
    .map(({suggestion}) => suggestion);
};

const findBest = <Item>(items: readonly Item[], scoreOf: (item: Item) => number | undefined) => {
  const found: {item: Item; score: number}[] = [];
  for (const item of items) {
    const score = scoreOf(item);
    if (score !== undefined) found.push({item, score});
  }
  return found.sort((a, b) => b.score - a.score).slice(0, MAX_SUGGESTIONS);
};

/** The limit for places and for sites, each on its own, so that neither crowds out the other. */
const MAX_SUGGESTIONS = 8;

/** Points for how well the text matches. One point is worth ten times as many inhabitants. */
const matchScores = {wholeName: 2, beginning: 1, laterWord: 0.5, indirectly: 0};
/** The points of a place at the user's position: as many as for a city of a million. */
const SCORE_AT_POSITION = 6;

const matchIn = (names: string, typed: string): keyof typeof matchScores | undefined => {
  if (names.includes(`\n${typed}`)) {
    return names.includes(`\n${typed}\n`) ? 'wholeName' : 'beginning';
  }
  return names.includes(` ${typed}`) ? 'laterWord' : undefined;
};

/** Regions count as 100,000 people, so that a large city comes before its region. */
const sizeOf = ({type, population}: Place) => population ?? (type === 'country' ? 1e9 : 1e5);
