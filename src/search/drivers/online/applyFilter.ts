import type {Bound, Clause, LatLon, Position, Scalar} from '@/api/elastic/types.gen';
import {DUVIVOVAVOD_UNKNOWN, TYPES} from '@/core/constants';
import {decodePeriod, toNights} from '@/locations/prices/travelPeriod';
import {
  isWholePriceRange,
  PROPERTIES_FILTER_VALUES,
  type CompassBoundingBox,
  type FilterSet,
  type FilterValue,
} from '../../filters';
import type {SearchOptions} from '../../searchDriver';
import {operatorOf, type Operator} from '../filterOperators';
import {createQueryBuilder, toBool, type QueryBuilder} from './queryBuilder';

/** Adds the conditions for one filter. A filter without a value means "no preference". */
export const applyFilter = (query: QueryBuilder, filter: FilterValue, options: SearchOptions) => {
  if (filter.value === undefined || filter.value === null) return;
  getOperatorHandler(operatorOf(filter.field))(query, filter, options);
};

const getOperatorHandler = (operator?: Operator) =>
  (operator && operatorFunctions[operator]) ?? handleDefaultFilter;

type Handler = (query: QueryBuilder, filter: FilterValue, options: SearchOptions) => void;

// The type of a value depends on its field, so each handler casts it.
const handleDefaultFilter: Handler = ({filter}, {field, value}) =>
  filter.must.push(
    Array.isArray(value)
      ? {terms: {[field]: value as Scalar[]}}
      : {term: {[field]: value as Scalar}},
  );

const handlePropertiesFilter: Handler = ({filter}, {field, value, property}) => {
  // False means that a switch was turned off again, which is no preference.
  if (!value || !property) return;
  const isExcluded = value === PROPERTIES_FILTER_VALUES.EXCLUDE;
  filter[isExcluded ? 'must_not' : 'must'].push({term: {[field]: property}});
};

const handlePriceFilter: Handler = ({filter}, {value}) => {
  const [gte, lte] = `${value as string}`.split('-');
  if (isWholePriceRange(gte, lte)) return;
  filter.must.push(matchesOnePrice({range: {'filters.prices.price': {gte, lte}}}));
};

/** Each night has to lie in a season. In the index, a season over New Year is split in two. */
const handlePeriodFilter: Handler = ({filter}, {value}) => {
  const period = decodePeriod(value);
  if (!period) return;
  for (const night of toNights(period)) {
    filter.must.push(
      matchesOnePrice(
        {range: {'filters.prices.dateFrom': {lte: night}}},
        {range: {'filters.prices.dateTo': {gte: night}}},
      ),
    );
  }
};

const matchesOnePrice = (...filter: Clause[]): Clause => ({
  nested: {path: 'filters.prices', query: {bool: {filter}}},
});

const handleGteFilter: Handler = ({filter}, {field, value}) =>
  filter.must.push({range: {[field]: {gte: value as Bound}}});

/** Only the number of camper spots is compared with a range. */
const handleRangeFilter: Handler = ({filter}, {field, value}) => {
  const [gte, lte] = value as Bound[];
  filter.must.push({range: {[field]: {gte, lte}}});
  filter.must_not.push({term: {[field]: DUVIVOVAVOD_UNKNOWN}});
};

const handleStayLengthFilter: Handler = (query, filter, options) => {
  if (!Array.isArray(filter.value)) return handleDefaultFilter(query, filter, options);
  query.must.push({terms: {[filter.field]: filter.value as string[]}});
};

/**
 * Searches by typed text. Leaves out the types `city` and `region`: the same places are also in the
 * index as `city2` and `region2`, with all their names.
 */
const handleQueryFilter: Handler = (query, {value}) => {
  const text = value as string;
  query.must_not.push({match: {type: TYPES.CITY}}, {match: {type: TYPES.REGION}});
  query.should.push(
    {multi_match: {fields: ['title', 'name^2', 'permalink'], query: text}},
    {match_phrase: {names: text}},
    {match_phrase: {originalName: {query: text, boost: 5}}},
    {term: {'name.raw': {value: text, boost: 5}}},
  );
  if (/^\d+$/.test(text)) query.should.push({query_string: {query: Number(text)}});
};

const handleDistanceFilter: Handler = ({filter}, {value}, {filterLocation, location}) => {
  const centre = filterLocation ?? location;
  if (!centre) return;
  filter.must.push({geo_distance: {distance: value as Bound, location: toPoint(centre)}});
};

const handleBoundingBoxFilter: Handler = ({filter}, {value}) => {
  const {north, west, south, east} = value as CompassBoundingBox;
  const corners = {top_left: {lat: north, lon: west}, bottom_right: {lat: south, lon: east}};
  filter.must.push({geo_bounding_box: {location: corners}});
};

const handlePolygonsFilter: Handler = ({filter}, {value}) => {
  const shape = {type: 'multipolygon', coordinates: value as Position[][][]} as const;
  filter.must.push({geo_shape: {location: {shape, relation: 'within'}}});
};

/** Leaves out what fits all of the listed filters. */
const handleExcludeFilter: Handler = ({filter}, {value}, options) => {
  const excluded = createQueryBuilder();
  for (const each of value as FilterSet) applyFilter(excluded, each, options);
  filter.must_not.push(toBool(excluded));
};

const handleOrFilter: Handler = ({filter}, {value}) => {
  if (!Array.isArray(value)) return;
  for (const each of value as FilterValue[]) {
    filter.should.push({term: {[each.field]: each.value as Scalar}});
  }
};

const handleFavouritesFilter: Handler = ({must}, {value}) =>
  must.push({
    terms: {id: {index: 'favourites-v2', id: value as Scalar, path: 'favouriteIds'}},
  });

const handlePermalinkFilter: Handler = ({should}, {value}) =>
  should.push(
    {term: {permalink: value as string}},
    {match: {'translatedPermalinks.permalink.keyword': value as string}},
  );

const operatorFunctions: Partial<Record<Operator, Handler>> = {
  properties: handlePropertiesFilter,
  price: handlePriceFilter,
  gte: handleGteFilter,
  range: handleRangeFilter,
  query: handleQueryFilter,
  distance: handleDistanceFilter,
  exclude: handleExcludeFilter,
  permalink: handlePermalinkFilter,
  boundingBox: handleBoundingBoxFilter,
  favourites: handleFavouritesFilter,
  stayLength: handleStayLengthFilter,
  period: handlePeriodFilter,
  polygons: handlePolygonsFilter,
  or: handleOrFilter,
};

/** Drops other members, such as `names`, which a point in a query must not have. */
export const toPoint = ({lat, lon}: LatLon): LatLon => ({lat, lon});
