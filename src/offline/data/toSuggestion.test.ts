import {toSuggestion, type DumpedRecord} from './toSuggestion';

const site: DumpedRecord = {location: {lat: 49.9, lon: 6.2}, type: 'camperplace'};
const currency = 'EUR';
const season = {startDate: '1970-04-01', endDate: '1970-09-30', currency};

it.each<[string, DumpedRecord, object]>([
  [
    'its parent places',
    {countryId: 1, regionIds: [4, 9], cityId: 77},
    {parents: 'country-1 region-4 region-9 city-77'},
  ],
  ['no parent places', {}, {parents: ''}],
  [
    'the mean of its prices',
    {
      prices: [
        {...season, totalPrice: 20},
        {...season, totalPrice: 30},
      ],
    },
    {average_price: 25},
  ],
  ['unknown prices', {prices: [{...season, totalPrice: null}]}, {average_price: null}],
  [
    'a site without a type or name',
    {filters: {}},
    {type: 'camperplace', poi_type: null, title: 'Untitled', level: 400},
  ],
  ['a site with a type', {filters: {poiType: 'camping'}}, {type: 'poi', poi_type: 'camping'}],
  [
    'a region',
    {type: 'region', level: 201, name: 'Ardennes'},
    {type: 'region', level: 201, title: 'Ardennes'},
  ],
  ['a site that allows no overnight stay', {limitations: {maximumStay: 0}}, {max_hours_to_stay: 0}],
])('converts %s', (_, record, expected) => {
  expect(toSuggestion('poi-1', {...site, ...record}, 7)).toMatchObject(expected);
});
