/** @jest-environment node */
import * as service from '@/api/search';
import type {LocationDetailed} from '@/api/search';
import {createTestBackend} from '../testBackend';
import type {RentalUnit} from '../world/model';
import {world} from '../world/world';

type ListQuery = NonNullable<service.GetSearchResultsListData['query']>;

const europe = {topleft_lat: 72, topleft_lon: -32, bottomright_lat: 27, bottomright_lon: 46};
const utrecht = {lat: 52.09, lon: 5.12};
const withMicroCampings = {'x-feature-flags': 'microcamping'};

afterEach(() => jest.restoreAllMocks());

beforeAll(() => {
  const {fetch} = createTestBackend();
  service.client.setConfig({baseUrl: 'http://mock-backend/services/search', fetch});
});

const list = async (query: ListQuery, headers = {}) =>
  (await service.getSearchResultsList({query, headers, throwOnError: true})).data;

const siteOf = ({sitecode}: LocationDetailed) => world.siteBySitecode(sitecode)!;

describe('map', () => {
  const look = async (query: service.GetSearchResultsMapData['query'], headers = {}) => {
    const {data} = await service.getSearchResultsMap({query, headers, throwOnError: true});
    const {clusters = [], markers = []} = data;
    const count = markers.length + clusters.reduce((sum, {total}) => sum + total, 0);
    return {clusters, markers, count};
  };

  it('clusters crowded sites, and includes micro campsites only with the feature flag', async () => {
    const usual = world.sites.filter(({type}) => type !== 'microcamping');
    const all = await look(europe, withMicroCampings);
    expect(all.count).toBe(world.sites.length);
    expect(all.clusters.length + all.markers.length).toBeLessThan(100);
    expect((await look(europe)).count).toBe(usual.length);
    expect((await look({...europe, poiType: 'microcamping'})).count).toBe(0);
  });

  it('shows single markers at high zoom, even for sites at the same position', async () => {
    const [{lat, lon}] = world.sites;
    const near = {
      topleft_lat: lat + 0.0005,
      topleft_lon: lon - 0.0005,
      bottomright_lat: lat - 0.0005,
      bottomright_lon: lon + 0.0005,
    };
    const {clusters, markers} = await look(near, withMicroCampings);
    expect(clusters).toEqual([]);
    expect(markers).toContainEqual(expect.objectContaining({id: `poi-${world.sites[0].id}`}));
  });
});

describe('list', () => {
  it.each<[NonNullable<ListQuery['sortBy']>, (card: LocationDetailed) => number | undefined]>([
    ['distance', ({metaData}) => metaData?.distance],
    ['price', ({filters}) => filters.price],
    ['rating', (card) => siteOf(card).rating],
    ['created', (card) => Date.parse(siteOf(card).createdAt)],
  ])('sorts by %s in both directions, page by page', async (sortBy, valueOf) => {
    const query = {...utrecht, distance: '50km', sortBy};
    for (const sortOrder of ['asc', 'desc'] as const) {
      const {items = []} = await list({...query, sortOrder});
      const values = items.map(valueOf);
      const direction = sortOrder === 'asc' ? 1 : -1;
      expect(items.length).toBeGreaterThan(10);
      // Undefined values are sorted to the end by themselves.
      expect(values).toEqual(values.toSorted((a, b) => direction * (a! - b!)));

      const pages = [0, 3].map((offset) => list({...query, sortOrder, offset, limit: 3}));
      const found = (await Promise.all(pages)).flatMap((page) => page.items);
      expect(found).toEqual(items.slice(0, 6));
    }
  });

  it('counts exactly up to 1000', async () => {
    const around = await list({...utrecht, distance: '15km'});
    expect(around.total).toEqual({value: around.items!.length, relation: 'eq'});
    expect(await list({...europe, limit: 0})).toEqual({total: {value: 1000, relation: 'gte'}});
  });

  it('finds sites by their sitecodes', async () => {
    const sitecodes = world.sites.slice(0, 3).map(({sitecode}) => sitecode);
    const {items = []} = await list({sitecodes, limit: 100}, withMicroCampings);
    expect(new Set(items.map(({sitecode}) => sitecode))).toEqual(new Set(sitecodes));
  });

  it('returns the price of the cheapest unit that has room for everybody', async () => {
    const unit = {maxGuests: 4, petsAllowed: 1} as RentalUnit;
    jest.spyOn(world, 'rentalUnitsOf').mockReturnValue([
      {...unit, perNight: 20, maxGuests: 2},
      {...unit, perNight: 25, petsAllowed: 0},
      {...unit, perNight: 40},
      {...unit, perNight: 30},
    ]);
    const stay = {fromDate: '2027-07-20', toDate: '2027-07-22', persons: 3, pets: 1};
    const {items = []} = await list({...utrecht, ...stay, limit: 1});
    expect(items[0].price).toBe(34);
    expect((await list({...utrecht, limit: 1})).items![0]).not.toHaveProperty('price');
  });

  it('responds with 400 to an invalid travel period', async () => {
    const {response} = await service.getSearchResultsList({query: {date: '{"fromDate":"soon"}'}});
    expect(response?.status).toBe(400);
  });
});

describe('suggestions', () => {
  const suggest = async (query: string, options = {}, language = 'en') => {
    const {data} = await service.getSearchSuggestions({
      query: {query, ...options},
      headers: {'accept-language': language},
      throwOnError: true,
    });
    return data.map((each) => ('title' in each ? each.title : `${each.name}, ${each.type}`));
  };
  const [site] = world.sites.filter(({type}) => type !== 'microcamping');

  it.each([
    ['the beginning of a name', 'mun', 'en', 'Munich, city'],
    ['with its accent', 'mün', 'de', 'München, city'],
    ['a name in another language', 'Múnich', 'nl', 'München, city'],
    ['the later words of a name', 'haag', 'nl', 'Den Haag, city'],
    ['a city before its region', 'UTRECHT ', 'nl', 'Utrecht, city'],
    ['a country before its towns', 'Fran', 'fr', 'France, country'],
    ['a sitecode', `${site.sitecode}`, 'en', site.name],
  ])('understand %s', async (_, query, language, first) => {
    expect((await suggest(query, {}, language))[0]).toBe(first);
  });

  it('contain places and sites, or only places', async () => {
    const places = await suggest('mun', {includePois: false});
    expect(places.length).toBeGreaterThan(3);
    const all = await suggest(site.name);
    expect(all).toContain(site.name);
    expect(await suggest(site.name, {includePois: false})).toEqual([]);
    const features = await suggest(site.name, {includePois: false, includeOsmTypes: true});
    expect(features[0]).toMatch(/, (camp_site|caravan_site|sanitary_dump_station)$/);
  });

  it('list near places first', async () => {
    const [first] = await suggest('berg', {lat: 60.39, lon: 5.32});
    expect(first).toBe('Bergen, city');
    expect(await suggest(' ')).toEqual([]);
  });
});

describe('one site or place', () => {
  it('previews a site by its id or sitecode, with the price range of each season', async () => {
    const site = world.sites.find(({prices}) => prices.some(({total}) => total))!;
    const {data} = await service.getSearchResultsPreview({query: {poi_id: `poi-${site.id}`}});
    expect(data).toMatchObject({
      sitecode: site.sitecode,
      thumbnail: expect.stringMatching(/^http:/),
      filters: {
        prices: expect.arrayContaining([expect.objectContaining({priceRange: expect.anything()})]),
      },
    });
    const same = await service.getSearchResultsPreview({query: {sitecode: site.sitecode}});
    expect(same.data).toEqual(data);
    const none = await service.getSearchResultsPreview({query: {sitecode: 1}});
    expect(none.response?.status).toBe(404);
  });

  it('names the city, region and country at a point', async () => {
    const headers = {'accept-language': 'fr'};
    const {data} = await service.getSearchResultsPreview({query: utrecht, headers});
    expect(data).toMatchObject({city: 'Utrecht', region: 'Utrecht', country: 'Pays-Bas'});
    expect(data).toHaveProperty('translations.0.translations.de', 'Niederlande');
    const atSea = await service.getSearchResultsPreview({query: {lat: 56, lon: 3}});
    expect(atSea.response?.status).toBe(404);
  });

  it('lists nearby sites, the nearest first', async () => {
    const [nearest, second] = (await service.getSearchNearby({query: utrecht})).data!;
    expect(nearest.metaData!.distance).toBeLessThanOrEqual(second.metaData!.distance!);
    const query = {...utrecht, excludedSitecode: nearest.sitecode};
    expect((await service.getSearchNearby({query})).data![0]).toEqual(second);
  });

  it.each([
    ['nl', '/nederland', {type: 'country', boundingBox: expect.anything()}],
    ['de', '/deutschland/bayern/munchen', {type: 'city', lat: 48.137, zoom: 12}],
    ['en', '/atlantis', {errors: [{code: 404, message: 'There is no such place'}]}],
  ])('finds the destination %s%s', async (language, slug, answer) => {
    const headers = {'accept-language': language};
    const {data, error} = await service.getSearchDestination({query: {slug}, headers});
    expect(data ?? error).toMatchObject(answer);
  });

  it('returns the address at a point', async () => {
    const site = world.sites.find(({address}) => address.street)!;
    const {data} = await service.getSearchAddressGeocode({query: {lat: site.lat, lng: site.lon}});
    expect(data).toMatchObject({street: site.address.street, city: expect.any(String)});
    expect((await service.getSearchAddressGeocode({query: {lat: 56, lng: 3}})).data).toEqual({});
  });
});
