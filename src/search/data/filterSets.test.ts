import {MAXIMUM_STAY_VALUES, type FilterSet, type FilterValue} from '../filters';
import {
  createFilterArray,
  getFilterCountByFilterValues,
  getFiltersAttributesToRemove,
  safeSelectFilter,
} from './filterSets';

const field = (name: string, value: FilterValue['value']): FilterValue => ({
  field: `filters.${name}`,
  value,
});
const property = (name: string, value: FilterValue['value'] = true) => ({
  ...field('properties', value),
  property: `amenity.${name}`,
});
const camping = field('poiType', 'camping');
const camperplace = field('poiType', 'camperplace');
const rating = field('rating', 3.5);
const water = property('water');
const toilet = property('toilet');
const oneDay = field('maxHoursToStay', MAXIMUM_STAY_VALUES.ONE_DAY);

it.each<[string, FilterValue, FilterSet, FilterSet]>([
  ['on', rating, [camping], [camping, rating]],
  ['off with the same value', {...rating}, [rating, camping], [camping]],
  [
    'to another value, now the last',
    field('rating', 4.5),
    [rating, camping],
    [camping, field('rating', 4.5)],
  ],
  ['off without a value', field('rating', undefined), [rating], []],
  ['off with false', property('water', false), [water, toilet], [toilet]],
  [
    'a missing property to false',
    property('water', false),
    [toilet],
    [toilet, property('water', false)],
  ],
  ['one property, not the other', water, [toilet], [toilet, water]],
  ['off, including duplicates', camping, [camping, rating, {...camping}], [rating]],
  ['off if the value is the same list', {...oneDay}, [oneDay], []],
  [
    'to a list with equal content, which counts as another value',
    field('maxHoursToStay', ['12', '17', '24']),
    [oneDay],
    [oneDay],
  ],
])('switches %s', (_, entry, filters, expected) => {
  const before = [...filters];
  expect(safeSelectFilter(entry, filters)).toEqual(expected);
  expect(filters).toEqual(before);
});

it('keeps every property, and the last entry of each other field', () => {
  const filters = [camping, water, camperplace, rating, toilet];
  expect(createFilterArray(filters)).toEqual([water, toilet, camperplace, rating]);
});

it.each([
  [
    'the set is shorter',
    [camping, rating, rating],
    [camping],
    ['filters.rating', 'filters.rating'],
  ],
  ['none if the set has the same length', [camping], [rating], []],
])('returns the removed fields: %s', (_, previous, next, expected) => {
  expect(getFiltersAttributesToRemove(previous, next)).toEqual(expected);
});

it('does not count the bounding box', () => {
  expect(getFilterCountByFilterValues([{field: 'boundingBox', value: {}}, camping, water])).toBe(2);
});
