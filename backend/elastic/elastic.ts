import type * as operations from '@/api/elastic';
import type {Box, SearchRequest, SearchResponse} from '@/api/elastic/types.gen';
import {serve} from '../contract/serve';
import type {ServiceRequest} from '../contract/handlers';
import {refuse} from '../contract/refuse';
import {listsOf} from '../people/lists';
import {idOf} from '../search/records';
import type {Point} from '../world/model';
import {world} from '../world/world';
import {createScorer} from './clauses';
import {documentsIn, toSource} from './documents';
import {sortHits, type Hit} from './sort';

/** The search index with all sites and places. It supports the queries that its contract lists. */
export const elastic = serve<typeof operations>('contract/elastic.yaml', {
  postByIndexSearch: ({path, body, ...context}) => [200, search(path.index, body, context)],

  getByIndexSearch({path, query, ...context}) {
    const id = `${scrolls.size + 1}`;
    return [200, scroll(id, {index: path.index, request: query.source}, context)];
  },

  getSearchScroll({query, ...context}) {
    const {scroll_id: id} = query.source;
    const rest = scrolls.get(id) ?? refuse(404, 404, `There is no scroll "${id}"`);
    return [200, scroll(id, rest, context)];
  },

  getByIndexCount: ({path, query, ...context}) => [
    200,
    {count: findHits(path.index, query.source, context).length},
  ],

  getByIndexDocById({path, origin}) {
    const found = documentsIn(path.index, origin).find((document) => document('id') === path.id);
    if (!found) return refuse(404, 404, `There is no document "${path.id}"`);
    return [200, {_index: path.index, _id: path.id, _source: toSource(found)}];
  },
});

type RequestContext = Pick<ServiceRequest, 'origin' | 'state'>;

const search = (index: string, request: SearchRequest, context: RequestContext): SearchResponse => {
  const {from = 0, size = DEFAULT_SIZE, sort, _source, aggs} = request;
  const hits = findHits(index, request, context);
  const page = sortHits(hits, sort).slice(from, from + size);
  return {
    hits: {
      total: {value: hits.length, relation: 'eq'},
      hits: page.map(({document}) => ({_source: toSource(document, _source)})),
    },
    aggregations: aggs?.viewport && {viewport: {bounds: boundsOf(hits)}},
  };
};
const DEFAULT_SIZE = 10;

const findHits = (
  index: string,
  {query}: Pick<SearchRequest, 'query'>,
  {origin, state}: RequestContext,
): Hit[] => {
  const rate = createScorer(query, {
    favouriteIds: (userId) =>
      listsOf(state, userId)
        .flatMap(({siteCodes}) => siteCodes)
        .flatMap((sitecode) => world.siteBySitecode(Number(sitecode)) ?? [])
        .map(idOf),
  });
  return documentsIn(index, origin).flatMap((document) => {
    const score = rate(document);
    return score === undefined ? [] : {document, score};
  });
};

type Scroll = {index: string; request: SearchRequest};

/** The next page of each scroll, by scroll id. */
const scrolls = new Map<string, Scroll>();

const scroll = (id: string, {index, request}: Scroll, context: RequestContext): SearchResponse => {
  const from = (request.from ?? 0) + (request.size ?? DEFAULT_SIZE);
  scrolls.set(id, {index, request: {...request, from}});
  return {...search(index, request, context), _scroll_id: id};
};

const boundsOf = (hits: readonly Hit[]): Box | undefined => {
  const points = hits.map(({document}) => document('location') as Point);
  if (!points.length) return undefined;
  const edge = (choose: 'min' | 'max', side: keyof Point) =>
    points.reduce((best, point) => Math[choose](best, point[side]), points[0][side]);
  return {
    top_left: {lat: edge('max', 'lat'), lon: edge('min', 'lon')},
    bottom_right: {lat: edge('min', 'lat'), lon: edge('max', 'lon')},
  };
};
