import type {Query, SearchRequest, Sort} from '@/api/elastic/types.gen';
import {SORT_ORDER, TYPES} from '@/core/constants';
import type {FilterSet} from '../../filters';
import type {Pagination, SearchOptions} from '../../searchDriver';
import {applyFilter, toPoint} from './applyFilter';
import {createQueryBuilder, toBool, toFilter} from './queryBuilder';

/** The request body for the search index. */
export const createBody = (
  filters: FilterSet = [],
  options: SearchOptions = {},
  {from, size}: Partial<Pagination> = {},
): SearchRequest => ({
  _source: [...(options.fields ?? SOURCE_FIELDS)],
  query: toQuery(filters, options),
  from: from || undefined,
  size: size || undefined,
  sort: toSort(options),
});

const SOURCE_FIELDS = [
  'id',
  'type',
  'title',
  'shortName',
  'originalName',
  'names',
  'subtitle',
  'location',
  'boundingBox',
  'sitecode',
  'filters.poiType',
  'permalink',
  'oldPermalink',
  'thumbnail',
  'filters.isClaimed',
  'filters.rating',
  'filters.numberOfReviews',
  'filters.prices',
  'filters.maxDuvivoVavod',
  'filters.isBookable',
  'translatedPermalinks',
  'subscriptionLevel',
];

const toQuery = (filters: FilterSet, options: SearchOptions): Query => {
  const query = createQueryBuilder();
  for (const filter of filters) applyFilter(query, filter, options);
  query.must_not.push({match: {type: TYPES.COMPANY}});
  const {sortBy, filterLocation: {names = []} = {}} = options;
  if (sortBy !== 'relevance' || !names.length) return toBool(query);

  const should = names.map((name) => ({match_phrase: {subtitle: name}}));
  return {
    function_score: {
      query: toFilter(query.filter),
      functions: [{filter: {bool: {should}}, weight: 10}],
      score_mode: 'sum',
      boost_mode: 'multiply',
    },
  };
};

const toSort = ({sortBy, sortOrder: order = 'asc', location, filterLocation}: SearchOptions) => {
  const sort: Sort[] = [{_score: {order: SORT_ORDER.DESC}}, {level: {order: SORT_ORDER.DESC}}];
  if (sortBy === 'relevance') sort.push({'filters.relevance': {order}});
  if (sortBy === 'rating') sort.push({'filters.rating': {order}});
  if (sortBy === 'price') {
    const nested = {path: 'filters.prices'} as const;
    sort.push({'filters.prices.price': {order, mode: 'min', nested}});
  }
  if (sortBy === 'distance') {
    if (location) sort.push({_geo_distance: {location: toPoint(location), order, mode: 'min'}});
  } else if (filterLocation) {
    const from = toPoint(filterLocation);
    sort.push({_geo_distance: {location: from, order: SORT_ORDER.ASC, mode: 'min'}});
  }
  return sort;
};
