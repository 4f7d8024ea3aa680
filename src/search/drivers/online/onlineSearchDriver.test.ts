import {listen} from '../../../../backend/listen';
import {saveList} from '../../../../backend/people/lists';
import {matches, type SiteFilters} from '../../../../backend/search/filters';
import {distanceBetween, isInBox} from '../../../../backend/search/geo';
import {nightsBetween} from '../../../../backend/search/seasons';
import {createTestBackend} from '../../../../backend/testBackend';
import type {Site} from '../../../../backend/world/model';
import {world} from '../../../../backend/world/world';
import {MAXIMUM_STAY_VALUES, type FilterSet} from '../../filters';
import type {SearchOptions} from '../../searchDriver';
import {OnlineSearchDriver} from './onlineSearchDriver';

const backend = createTestBackend();
let service: Awaited<ReturnType<typeof listen>>;
let driver: OnlineSearchDriver;
beforeAll(async () => {
  service = await listen(backend.app.fetch);
  driver = new OnlineSearchDriver(`${service.url}/services/elastic`);
});
afterAll(() => service.close());
beforeEach(() => driver.setLocale('nl'));

const ALL = {size: 10_000};
const sites = {field: 'type', value: 'poi'};
const utrecht = {lat: 52.09, lon: 5.12};
const box = {north: 53, west: 4, south: 52, east: 6};
const corners = [4, 52, 6, 52, 6, 53, 4, 53];
const ring = [0, 2, 4, 6, 0].map((i) => corners.slice(i, i + 2));
const [favourite, other] = world.sites;

const property = (name: string, value: unknown) =>
  ({field: 'filters.properties', property: name, value}) as FilterSet[number];
const period = (fromDate: string, toDate: string) => ({
  field: 'filters.price.date',
  value: JSON.stringify({fromDate, toDate}),
});

it.each<[string, FilterSet, SiteFilters | ((site: Site) => boolean)]>([
  ['one type', [{field: 'filters.poiType', value: 'camping'}], {types: ['camping']}],
  [
    'several types',
    [{field: 'filters.poiType', value: ['camping', 'serviceplace']}],
    {types: ['camping', 'serviceplace']},
  ],
  ['a minimum rating', [{field: 'filters.rating', value: 4.5}], {rating: 4.5}],
  ['many spots', [{field: 'filters.maxDuvivoVavod', value: [26, 9999]}], {spots: [26, 9999]}],
  ['a long camper', [{field: 'filters.maxCamperLength', value: 9}], {length: 9}],
  [
    'a stay of some days',
    [{field: 'filters.maxHoursToStay', value: MAXIMUM_STAY_VALUES.TWO_TO_SIX_DAYS}],
    {stay: [48, 144]},
  ],
  [
    'no stay overnight',
    [{field: 'filters.maxHoursToStay', value: MAXIMUM_STAY_VALUES.FORBIDDEN}],
    {stay: [0, 0]},
  ],
  [
    'properties, and one that is unwanted',
    [property('amenity.water', true), property('amenity.dogsAllowed', 'EXCLUDE')],
    {requiredProperties: ['amenity.water'], excludedProperties: ['amenity.dogsAllowed']},
  ],
  ['switched-off and empty filters', [property('amenity.water', false), {field: 'name'}], {}],
  ['any price', [{field: 'filters.price', value: '0-100'}], {}],
  [
    'a period over New Year',
    [period('2030-12-28', '2031-01-03')],
    {nights: nightsBetween('2030-12-28', '2031-01-03')},
  ],
  ['a leap day', [period('2028-02-29', '2028-02-29')], {nights: ['02-28']}],
  ['a region', [{field: 'boundingBox', value: box}], (site) => isInBox(site, box)],
  ['a corridor', [{field: 'polygons', value: [[ring]]}], (site) => isInBox(site, box)],
  [
    'a distance',
    [{field: 'distance', value: '20km'}],
    (site) => distanceBetween(utrecht, site) <= 20_000,
  ],
  [
    'sitecodes',
    [{field: 'sitecode', value: [`${favourite.sitecode}`, other.sitecode]}],
    {sitecodes: [favourite.sitecode, other.sitecode]},
  ],
  [
    'one of two conditions beside a third',
    [
      {
        field: 'or',
        value: [
          {field: 'filters.poiType', value: 'camping'},
          {field: 'filters.isBookable', value: true},
        ],
      },
      {field: 'filters.rating', value: 4},
    ],
    (site) =>
      matches(site, {rating: 4}) && (site.type === 'camping' || site.bookingSystem !== 'NONE'),
  ],
  [
    'all but those that fit two conditions',
    [
      {
        field: 'exclude',
        value: [
          {field: 'filters.poiType', value: 'camping'},
          {field: 'filters.rating', value: 3},
        ],
      },
    ],
    (site) => !matches(site, {types: ['camping'], rating: 3}),
  ],
])('finds sites by %s', async (_, filters, expected) => {
  const options = {filterLocation: utrecht, fields: ['sitecode']};
  const isExpected =
    typeof expected === 'function' ? expected : (site: Site) => matches(site, expected);
  const expectedSitecodes = world.sites.filter(isExpected).map(({sitecode}) => sitecode);
  const {items, total} = await driver.fetchSuggestions([...filters, sites], options, ALL);
  expect(new Set(items.map(({sitecode}) => sitecode))).toEqual(new Set(expectedSitecodes));
  expect(total).toBe(expectedSitecodes.length);
  await expect(driver.fetchPoiCount([...filters, sites], options)).resolves.toBe(total);
});

it('finds the favourites of a user', async () => {
  const {state} = backend;
  const siteCodes = [`${favourite.sitecode}`];
  saveList(state, {id: 'anna', userId: 'anna', name: '', description: '', siteCodes});
  const filters = [{field: 'filters.favourites', value: 'anna'}];
  const {items} = await driver.fetchSuggestions(filters);
  expect(items).toMatchObject([{id: `poi-${favourite.id}`, poiType: favourite.type}]);
});

it.each<[SearchOptions, (site: Site) => number | null]>([
  [{sortBy: 'distance', location: utrecht}, (site) => distanceBetween(utrecht, site)],
  [{sortBy: 'rating', sortOrder: 'desc'}, ({rating}) => -rating],
])('sorts by %o, page after page', async (options, getSortValue) => {
  const best = world.sites.map(getSortValue).sort((a, b) => a! - b!);
  const pages = await Promise.all(
    [0, 5].map((from) => driver.fetchSuggestions([sites], options, {from, size: 5})),
  );
  const found = pages.flatMap(({items}) =>
    items.map(({sitecode}) => world.siteBySitecode(sitecode!)!),
  );
  expect(found.map(getSortValue)).toEqual(best.slice(0, 10));
});

it('returns the name of a town that matches the query', async () => {
  const find = async (query: string) => {
    const {items} = await driver.fetchSuggestions([{field: 'name', value: query}], {}, {}, query);
    return items[0];
  };
  expect(await find('munich')).toMatchObject({title: 'Munich', type: 'city'});
  expect(await find('MÜNCHEN')).toMatchObject({title: 'München', type: 'city'});
  expect(await find(`${favourite.sitecode}`)).toMatchObject({title: favourite.name, type: 'poi'});
});

it('sorts the sites of a named place first', async () => {
  const filterLocation = {...utrecht, names: ['Zeist']};
  const {items, total} = await driver.fetchSuggestions([sites], {
    sortBy: 'relevance',
    filterLocation,
  });
  expect(total).toBe(world.sites.length);
  expect(items[0].subtitle).toContain('Zeist');
});

it('returns single documents, website pages, all matches and their bounding box', async () => {
  const {items} = await driver.fetchById(`city-${favourite.cityId}`, 'geolocation-de');
  expect(items).toMatchObject([{title: world.placeById(favourite.cityId)!.localName}]);
  const page = await driver.fetchSeoLocation('/nederland/utrecht');
  expect(page.items).toMatchObject([{type: 'region', originalName: 'Utrecht'}]);

  const campings = [sites, {field: 'filters.poiType', value: 'camping'}];
  const all = await driver.fetchAllSuggestions(campings, {fields: ['id']});
  expect(new Set(all.items.map(({id}) => id)).size).toBe(all.total);
  expect(all.total).toBeGreaterThan(1000);
  const north = Math.max(...world.sites.map(({lat}) => lat));
  const {aggregations} = await driver.fetchViewport([sites]);
  expect(aggregations?.viewport?.bounds?.top_left.lat).toBe(north);
});

it('rejects if the index returns an error', async () => {
  await expect(
    driver.fetchSuggestions([{field: 'filters.colour', value: 'red'}]),
  ).rejects.toMatchObject({
    response: {
      status: 400,
      data: {errors: [{message: 'No document has a field "filters.colour"'}]},
    },
  });
  driver.setIndex('geolocation-xx');
  await expect(driver.fetchPoiCount([sites])).rejects.toMatchObject({response: {status: 404}});
});
