import type {FilterSet, FilterValue} from './filters';
import {describeChange, handleChangeFilters} from './handleChangeFilters';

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
  ['takes away what is chosen again', {...camping}, [camping, rating, {...camping}], [rating]],
  [
    'replaces at the end',
    field('poiType', 'camperplace'),
    [camping, rating],
    [rating, field('poiType', 'camperplace')],
  ],
  ['tells properties apart', water, [toilet], [toilet, water]],
  ['keeps "no preference"', property('dogs'), [property('dogs', 'INCLUDE')], [property('dogs')]],
  ['keeps no period without days', field('price.date'), [period, water], [water]],
  ['starts anew from what is no list', water, 'water', []],
])('%s', (_, filter, list, expected) => {
  expect(handleChangeFilters(filter, list as FilterSet)).toEqual(expected);
});

it('tells reports what became of the filter itself, not of others with its field and value', () => {
  const change = (list: FilterSet) => describeChange(water, handleChangeFilters(water, list));
  expect(change([toilet])).toEqual({isOn: true, type: 'amenity.water', value: true});
  expect(change([toilet, water])).toMatchObject({isOn: false});
});
