import type {FilterSet, FilterValue} from './filters';
import {getFilterChangeEventData, handleChangeFilters} from './handleChangeFilters';

const field = (name: string, value?: FilterValue['value']) => ({field: `filters.${name}`, value});
const property = (name: string, value?: FilterValue['value']) => ({
  ...field('properties', value),
  property: `amenity.${name}`,
});
const camping = field('poiType', 'camping');
const rating = field('rating', 3.5);
const water = property('water', true);
const toilet = property('toilet', true);
const period = field('price.date', '{"fromDate":"2027-07-01","toDate":"2027-07-03"}');

it.each<[string, FilterValue, unknown, FilterSet]>([
  ['adds at the end', rating, [camping], [camping, rating]],
  [
    'removes a filter that is chosen again',
    {...camping},
    [camping, rating, {...camping}],
    [rating],
  ],
  [
    'moves a filter with a new value to the end',
    field('poiType', 'camperplace'),
    [camping, rating],
    [rating, field('poiType', 'camperplace')],
  ],
  ['treats each property as a separate filter', water, [toilet], [toilet, water]],
  ['keeps "no preference"', property('dogs'), [property('dogs', 'INCLUDE')], [property('dogs')]],
  ['removes a period without dates', field('price.date'), [period, water], [water]],
  ['returns an empty set if the filters are not a list', water, 'water', []],
])('%s', (_, filter, list, expected) => {
  expect(handleChangeFilters(filter, list as FilterSet)).toEqual(expected);
});

it('logs whether the filter itself is on, not another one with the same field and value', () => {
  const change = (list: FilterSet) =>
    getFilterChangeEventData(water, handleChangeFilters(water, list));
  expect(change([toilet])).toEqual({isOn: true, type: 'amenity.water', value: true});
  expect(change([toilet, water])).toMatchObject({isOn: false});
});
