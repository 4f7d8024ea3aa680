import {getCurrentPriceByDate} from '@/locations/prices/prices';
import {storeTestCountry} from '@/offline/testCountry';
import {periodOf} from '../../../backend/apiV1/period';
import {toPoi} from '../../../backend/apiV1/poi';
import {listen} from '../../../backend/listen';
import {matches} from '../../../backend/search/filters';
import {readFilters} from '../../../backend/search/query';
import {nightsBetween} from '../../../backend/search/seasons';
import {createTestBackend} from '../../../backend/testBackend';
import type {Site} from '../../../backend/world/model';
import {shuffled} from '../../../backend/world/random';
import {world} from '../../../backend/world/world';
import {
  MAXIMUM_STAY_VALUES,
  type FilterDefinition,
  type FilterSet,
  type FilterValue,
} from '../filters';
import {filterDefinitions} from '../filterScreen/filterDefinitions';
import {mapFilters} from '../results/mapFilters';
import {OfflineSearchDriver} from './offline/offlineSearchDriver';
import {OnlineSearchDriver} from './online/onlineSearchDriver';

/** A sample of sites with prices in euros: only the index converts other currencies. */
const sites = world.sites.filter(
  ({id, prices}) => id % 4 === 0 && prices.every(({currency}) => currency === 'EUR'),
);
const stored = new Set(sites.map(({id}) => `poi-${id}`));

const offline = new OfflineSearchDriver();
let server: Awaited<ReturnType<typeof listen>>;
let online: OnlineSearchDriver;

beforeAll(async () => {
  for (const level of ['info', 'warn'] as const) jest.spyOn(console, level).mockImplementation();
  server = await listen(createTestBackend().app.fetch);
  online = new OnlineSearchDriver(`${server.url}/services/elastic`, 'geolocation-en');
  await storeTestCountry(sites.map((site) => toPoi(site, 'en', server.url)));
});
afterAll(() => server.close());

/** What each driver finds among the sites that the phone has. */
const findWithBoth = async (filters: FilterSet) => {
  const set = [...filters, {field: 'type', value: 'poi'}];
  const page = {from: 0, size: 10_000};
  const {items} = await online.fetchSuggestions(set, {fields: ['id']}, page);
  const rows = await offline.getSuggestions(set, {columns: ['id']});
  return {
    online: items
      .map(({id}) => id)
      .filter((id) => stored.has(id))
      .sort(),
    offline: rows.map(({id}) => id).sort(),
  };
};

const period = (fromDate: string, toDate: string) => ({
  field: 'filters.price.date',
  value: JSON.stringify({fromDate, toDate}),
});
const property = (name: string, value: FilterValue['value']) => ({
  field: 'filters.properties',
  property: name,
  value,
});
const triangle = [
  [
    [4, 50],
    [8, 50],
    [6, 54],
    [4, 50],
  ],
];
const lake = [
  [
    [5.5, 51],
    [6.5, 51],
    [6, 52],
    [5.5, 51],
  ],
];

it.each<[string, FilterSet]>([
  ['any price, known or not', [{field: 'filters.price', value: '0-100'}]],
  [
    'two to six days',
    [{field: 'filters.maxHoursToStay', value: MAXIMUM_STAY_VALUES.TWO_TO_SIX_DAYS}],
  ],
  ['no overnight stays', [{field: 'filters.maxHoursToStay', value: MAXIMUM_STAY_VALUES.FORBIDDEN}]],
  ['few spots, or none', [{field: 'filters.maxDuvivoVavod', value: [0, 5]}]],
  ['many spots', [{field: 'filters.maxDuvivoVavod', value: [26, 9999]}]],
  ['several types', [{field: 'filters.poiType', value: ['camping', 'serviceplace']}]],
  ['a switch that was turned off', [property('amenity.water', false)]],
  ['an unwanted property', [property('amenity.dogsAllowed', 'EXCLUDE')]],
  ['a bounding box', [{field: 'boundingBox', value: {north: 53, west: 4, south: 50, east: 9}}]],
  ['a polygon with a hole', [{field: 'polygons', value: [[...triangle, ...lake]]}]],
  ['two polygons', [{field: 'polygons', value: [triangle, lake]}]],
])('finds the same sites offline as online: %s', async (_, filters) => {
  const found = await findWithBoth(filters);
  expect(found.offline).toEqual(found.online);
  expect(found.offline.length).toBeGreaterThan(0);
});

it.each([
  ['in summer', '2030-07-10', '2030-07-14'],
  ['in two seasons', '2030-09-10', '2030-09-20'],
  ['in three seasons', '2030-05-31', '2030-07-08'],
  ['until the day after a season', '2030-10-29', '2030-11-01'],
  ['over New Year', '2030-12-28', '2031-01-03'],
  ['from a leap day on', '2028-02-29', '2028-03-02'],
])('finds exactly the sites that their cards show as open, for a stay %s', async (_, from, to) => {
  const nights = nightsBetween(from, to);
  const open = sites.filter((site) => matches(site, {nights}));
  const ids = open.map(({id}) => `poi-${id}`).sort();
  expect(await findWithBoth([period(from, to)])).toEqual({online: ids, offline: ids});

  const stay = {fromDate: from, toDate: to};
  const saysOpen = ({prices}: Site) => getCurrentPriceByDate(prices.map(periodOf), stay)?.isOpen;
  expect(sites.filter(saysOpen)).toEqual(open);
});

/** Every choice of one control. */
const choicesOf = (definition: FilterDefinition): FilterValue[] => {
  if (definition.type === 'section') return definition.options.children.flatMap(choicesOf);
  const {field, property: name} = {property: undefined, ...definition};
  const withValue = (value: FilterValue['value']) => ({field, property: name, value});
  if (definition.type === 'range') return ['0-15', '10-30', '25-100'].map(withValue);
  if (definition.type === 'period') return [period('2030-04-30', '2030-05-06')];
  if (definition.type === 'inlineProperty') return ['INCLUDE', 'EXCLUDE'].map(withValue);
  if ('options' in definition) return definition.options.map(({value}) => withValue(value));
  return [withValue(true)];
};

// The phone doesn't know which sites can be booked, and compares only the price in the season of
// the stay.
const incomparable = ['filters.isBookable', 'filters.price.date'];
const choices = filterDefinitions
  .flatMap(choicesOf)
  .filter(({field}) => !incomparable.includes(field));

it('finds some sites by each filter, but not all', () => {
  const countSites = (filter: FilterValue) => {
    const query = readFilters(mapFilters([filter]));
    return world.sites.filter((site) => matches(site, query)).length;
  };
  const uselessChoices = filterDefinitions
    .flatMap(choicesOf)
    .filter((filter) => filter.value && [0, world.sites.length].includes(countSites(filter)));
  expect(uselessChoices).toEqual([]);
});

it('finds the same sites offline as online for combined filters', async () => {
  const order = shuffled(choices, 1, 'order');
  for (let start = 0; start < order.length; start += 3) {
    const filters = order.slice(start, start + 3);
    const found = await findWithBoth(filters);
    expect({filters, found: found.offline}).toEqual({filters, found: found.online});
  }
});
