import {getEncodedValue} from '@/locations/prices/travelPeriod';
import {
  getFiltersQueryFromAsPath,
  parseFiltersValuesToUrlQueryString as toUrlQuery,
  parseInitialFiltersValuesFromUrlQuery as parseUrlQuery,
  type QueryRecord,
} from './filterQuery';
import {MAXIMUM_STAY_VALUES, type FilterSet, type FilterValue} from './filters';

const {ONE_DAY, FORBIDDEN} = MAXIMUM_STAY_VALUES;
const period = getEncodedValue({
  fromDate: new Date(2027, 5, 30, 23, 30),
  toDate: new Date(2027, 6, 1, 23, 30),
});
const properties = 'filters.properties';

it.each<[FilterValue, string]>([
  [{field: 'filters.poiType', value: 'camping'}, 'camping'],
  [{field: 'filters.price', value: '0-100'}, '0-100'],
  [{field: 'filters.isBookable', value: true}, 'true'],
  [{field: 'filters.rating', value: 4.5}, '4.5'],
  [{field: 'filters.price.date', value: period}, '{"fromDate":"2027-06-30","toDate":"2027-07-01"}'],
  [{field: properties, property: 'amenity.water', value: true}, '[amenity.water]true'],
  [{field: properties, property: 'amenity.nudism', value: 'EXCLUDE'}, '[amenity.nudism]EXCLUDE'],
  [{field: 'filters.maxDuvivoVavod', value: [26, 9999]}, '[26-9999]'],
  [{field: 'filters.maxHoursToStay', value: ONE_DAY}, '[12-17-24]'],
  [{field: 'filters.maxHoursToStay', value: FORBIDDEN}, 'forbidden'],
  [{field: 'boundingBox', value: {north: 51, west: 3.5}}, '{"north":51,"west":3.5}'],
  [{field: 'filters.favourites', value: 'auth0|5'}, '1'],
])('formats and parses %j', (entry, text) => {
  expect(toUrlQuery([entry])).toBe(`${entry.field}=${text}`);
  expect(parseUrlQuery({[entry.field]: text}, 'auth0|5')).toEqual([entry]);
});

it('joins the values of one field at the position of the first', () => {
  const filters: FilterSet = [
    {field: 'filters.rating', value: 3.5},
    {field: 'filters.maxCamperLength', value: undefined},
    {field: 'filters.poiType', value: 'camping'},
    {field: 'filters.rating', value: 4.5},
  ];
  expect(toUrlQuery(filters)).toBe('filters.rating=3.5,4.5&filters.poiType=camping');
});

it.each<[string, string, unknown[]]>([
  ['filters.poiType', 'camping,camperplace', ['camping', 'camperplace']],
  ['filters.maxHoursToStay', '[12-17]', [[12, 17]]],
  ['filters.maxDuvivoVavod', '[0-]', [[0, 0]]],
  ['filters.price', '-5', ['-5']],
  ['filters.maxCamperLength', '7m', [7]],
  ['filters.favourites', '1', [undefined]],
])('parses %s=%s', (field, text, values) => {
  expect(parseUrlQuery({[field]: text})).toEqual(values.map((value) => ({field, value})));
});

it('ignores parameters that are not filters', () => {
  const query = {lang: 'en', sort: 'PRICE', polygons: '[]', name: 'Delft'};
  expect(parseUrlQuery({...query, 'filters.rating': 4 as unknown as string})).toEqual([]);
});

const url = '/en/find?filters.poiType=a+b%2Cc&lang=en';
it.each<[string, QueryRecord, string | undefined, QueryRecord]>([
  ['the route', {'filters.rating': '4.5', lang: 'en'}, url, {'filters.rating': '4.5'}],
  ['the URL', {lang: 'en'}, url, {'filters.poiType': 'a b,c', lang: 'en'}],
  ['neither', {location: 'Delft'}, undefined, {}],
])('takes the query from %s', (_, query, path, expected) => {
  expect(getFiltersQueryFromAsPath(query, path)).toEqual(expected);
});
