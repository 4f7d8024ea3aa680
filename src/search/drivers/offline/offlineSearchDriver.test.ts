import type {Geolocation, Poi} from '@/api/apiV1/types.gen';
import {executeSql} from '@/offline/database';
import {storeTestCountry} from '@/offline/testCountry';
import type {FilterSet} from '../../filters';
import type {SearchOptions} from '../../searchDriver';
import {OfflineSearchDriver} from './offlineSearchDriver';

const driver = new OfflineSearchDriver();
const sites = {field: 'type', value: 'poi'};

const season = (from: string, to: string, totalPrice?: number) => ({
  startDate: `1970-${from}`,
  endDate: `1970-${to}`,
  perNightPrice: totalPrice && totalPrice - 2,
  totalPrice,
  currency: 'EUR',
});
const site = (id: number, name: string, lat: number, record: Partial<Poi>): Poi => ({
  id,
  sitecode: 5000 + id,
  name,
  location: {lat, lon: 6},
  filters: {poiType: 'camping'},
  ...record,
});
const pois = [
  site(1, 'Harbour', 50, {
    rating: 4,
    prices: [season('04-01', '09-30', 30), season('10-01', '03-31', 10)],
  }),
  site(2, 'Old harbour', 51, {rating: 3, prices: [season('01-01', '12-31', 15)]}),
  site(3, 'Meadow', 52, {rating: 5, prices: [season('05-01', '05-31')]}),
  site(4, 'Woods', 53, {}),
];
const border = {name: 'Hârbourtown', location: {lat: 50.5, lon: 6}} satisfies Geolocation;
const places: Geolocation[] = [
  {...border, id: 10, type: 'city'},
  {...border, id: 11, type: 'city'},
];

beforeAll(async () => {
  for (const level of ['info', 'warn', 'error'] as const) {
    jest.spyOn(console, level).mockImplementation();
  }
  await storeTestCountry(pois, places);
});

it.each<[SearchOptions, string[]]>([
  [{sortBy: 'price', sortOrder: 'asc'}, ['Old harbour', 'Harbour', 'Meadow', 'Woods']],
  [{sortBy: 'rating', sortOrder: 'desc'}, ['Meadow', 'Harbour', 'Old harbour', 'Woods']],
  [
    {sortBy: 'distance', sortOrder: 'asc', location: {lat: 51.9, lon: 6}},
    ['Meadow', 'Old harbour', 'Woods', 'Harbour'],
  ],
])('sorts by %o, page after page, with unknown values at the end', async (options, names) => {
  const pages = await Promise.all(
    [0, 2].map((from) => driver.fetchSuggestions([sites], options, {from, size: 2})),
  );
  expect(pages.flatMap(({items}) => items.map(({title}) => title))).toEqual(names);
  expect(pages.map(({total}) => total)).toEqual([4, 4]);
});

it.each(['created', 'title; DROP TABLE Pois'])(
  'throws when it has to sort by "%s"',
  async (key) => {
    const options = {sortBy: key, sortOrder: 'asc'} as SearchOptions;
    await expect(driver.getSuggestions([sites], options)).rejects.toThrow("can't sort");
  },
);

it('finds names regardless of accents, finds sitecodes, and returns a town on a border once', async () => {
  const {items} = await driver.fetchSuggestions([{field: 'name', value: 'HARBÓUR'}]);
  expect(items).toMatchObject([
    {id: 'poi-1', title: 'Harbour', sitecode: 5001, type: 'camping'},
    {id: 'poi-2'},
    {name: 'Hârbourtown', type: 'city', multipleLocationsIds: ['city-10', 'city-11']},
  ]);
  const found = await driver.fetchSuggestions([{field: 'name', value: '5003'}]);
  expect(found.items).toMatchObject([{title: 'Meadow'}]);
});

const period = {
  field: 'filters.price.date',
  value: JSON.stringify({fromDate: '2030-12-28', toDate: '2031-01-03'}),
};
const cheap = {field: 'filters.price', value: '0-12'};

it.each<[string, FilterSet, Record<string, unknown[]>]>([
  ['a price', [cheap], {Harbour: [30, 10]}],
  ['a period', [period], {Harbour: [30, 10], 'Old harbour': [15]}],
  ['a price during a period', [{...cheap, value: '12-30'}, period], {'Old harbour': [15]}],
  ['no filter at all', [], {Harbour: [30, 10], 'Old harbour': [15], Meadow: [null], Woods: [null]}],
])('finds sites by %s, with the prices of all their seasons', async (_, filters, expected) => {
  const rows = await driver.getSuggestions([sites, ...filters]);
  const prices = rows.map(({title, prices: text}) => [
    title,
    (JSON.parse(text) as {price: number}[]).map(({price}) => price),
  ]);
  expect(Object.fromEntries(prices)).toEqual(expected);
  await expect(driver.fetchPoiCount([sites, ...filters])).resolves.toBe(rows.length);
});

it('finds the sites around a point', async () => {
  const around = {field: 'location', value: {lat: 50.4, lon: 6, distance: '50km'}};
  const rows = await driver.getSuggestions([sites, around]);
  expect(rows.map(({title}) => title)).toEqual(['Harbour']);
});

it('finds names in a country that an earlier version of the app has stored', async () => {
  await executeSql('UPDATE Suggestions SET folded_title = NULL');
  const {items} = await driver.fetchSuggestions([{field: 'name', value: 'hârbour'}]);
  expect(items).toMatchObject([{name: 'Hârbourtown'}]);
  const found = await driver.fetchSuggestions([{field: 'name', value: 'HARBOUR'}]);
  expect(found.items.map(({id}) => id)).toEqual(['poi-1', 'poi-2']);
});
