import type {GetSearchResultsListData, ListResponse} from '@/api/search/types.gen';
import type {Site} from '../world/model';
import {matches} from './filters';
import {centreOf, distanceBetween, isInBox} from './geo';
import {readBox, readFilters, readPoint} from './query';
import {toCard, type CardContext} from './records';
import {sortSites} from './sorting';

type Query = NonNullable<GetSearchResultsListData['query']>;

/** One page of the sites that match the query. */
export const listSites = (
  sites: readonly Site[],
  query: Query,
  context: Pick<CardContext, 'locale' | 'origin' | 'day'>,
): ListResponse => {
  const {limit = 50, offset = 0, sortBy = 'relevance', sortOrder, persons, pets = 0} = query;
  const filters = readFilters(query);
  const box = readBox(query);
  const point = readPoint(query.lat, query.lon);
  const radius = parseFloat(query.distance ?? '15km') * 1000;
  const found = sites.filter(
    (site) =>
      matches(site, filters) &&
      (!box || isInBox(site, box)) &&
      (!point || distanceBetween(point, site) <= radius),
  );
  const total = countUpTo(MAX_TOTAL, found.length);
  if (!limit) return {total};

  const day = filters.nights?.[0] ?? context.day;
  const from = readPoint(query.sortLocationLat, query.sortLocationLon) ?? point;
  const centre = from ?? (box && centreOf(box)) ?? found[0];
  const stay = persons ? {nights: filters.nights, persons, pets} : undefined;
  const page = sortSites(found, {by: sortBy, order: sortOrder, from: centre, day}).slice(
    offset,
    offset + limit,
  );
  return {total, items: page.map((site) => toCard(site, {...context, day, stay, from}))};
};

/** Totals stop at this number, as search engines do to stay fast. Later pages still work. */
const MAX_TOTAL = 1000;

const countUpTo = (most: number, count: number): ListResponse['total'] =>
  count > most ? {value: most, relation: 'gte'} : {value: count, relation: 'eq'};
