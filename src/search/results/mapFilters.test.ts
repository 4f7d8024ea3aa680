import {MAXIMUM_STAY_VALUES, type FilterSet} from '../filters';
import {mapFilters} from './mapFilters';

const property = (name: string, value: string | boolean = true) => ({
  field: 'filters.properties',
  property: name,
  value,
});

it.each<[string, FilterSet, object]>([
  [
    'filters without a value',
    [
      {field: 'filters.rating', value: 0},
      {field: 'filters.isBookable', value: false},
    ],
    {},
  ],
  ['the travel period', [{field: 'filters.price.date', value: '{}'}], {date: '{}'}],
  [
    'a stay from a link',
    [{field: 'filters.maxHoursToStay', value: ['168', '9999', 'unlimited']}],
    {maxStay: 'unlimited'},
  ],
  [
    'a stay of the filter screen',
    [{field: 'filters.maxHoursToStay', value: MAXIMUM_STAY_VALUES.TWO_TO_SIX_DAYS}],
    {maxStay: 'twoToSixDays'},
  ],
  ['an unknown stay', [{field: 'filters.maxHoursToStay', value: ['24']}], {maxStay: ['24']}],
  ['one site', [{field: 'sitecode', value: 12}], {sitecode: 12}],
  ['several sites', [{field: 'sitecode', value: [12, 13]}], {sitecodes: [12, 13]}],
  [
    'properties that can be excluded',
    [property('amenity.dogsAllowed', 'EXCLUDE'), property('amenity.nudism', 'INCLUDE')],
    {dogsAllowed: false, nudityAllowed: true},
  ],
  [
    'properties of several kinds',
    [property('amenity.water'), property('discount.acsi'), property('amenity.toilet')],
    {amenities: ['water', 'toilet'], discounts: ['acsi']},
  ],
  [
    'filters that the service does not support',
    [
      property('service.camperWash'),
      {field: 'filters.constructor', value: 'x'},
      {field: 'boundingBox', value: {}},
    ],
    {},
  ],
])('creates the query for %s', (_, filters, query) => {
  const base = {limit: 50};
  expect(mapFilters(filters, base)).toEqual({limit: 50, ...query});
  expect(base).toEqual({limit: 50});
});
