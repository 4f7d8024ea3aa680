/** @jest-environment node */
import {loadImage} from '@napi-rs/canvas';
import * as apiV2 from '../../src/api/apiV2';
import {client, getSearch, type GetSearchData, type JourneyHit} from '../../src/api/journeysSearch';
import {createTestBackend} from '../testBackend';
import {inventedJourneys} from './invented';
import {routeOf} from './findRoute';

const {fetch} = createTestBackend();
apiV2.client.setConfig({baseUrl: 'http://mock-backend/services/api-v2', fetch});
client.setConfig({baseUrl: 'http://mock-backend/services/search/journeys', fetch});

const find = async (query: GetSearchData['query']) => {
  const {data} = await getSearch({query, headers: {'Accept-Language': 'nl'}});
  return data!;
};
it('returns each invented journey by its link, also private ones, but no deleted one', async () => {
  for (const {links, isDeleted, stops} of inventedJourneys()) {
    const {data} = await apiV2.getV1JourneysPermalink({query: {permalink: links[0]}});
    expect(data?.destinations?.length).toBe(isDeleted ? undefined : stops.length);
  }
});

it('draws a picture of the route', async () => {
  const [{routePhotoUrl}] = (await find({tags: 'lakes'})).journeys;
  const picture = await fetch(`${routePhotoUrl}?width=155`);
  expect(await loadImage(await picture.arrayBuffer())).toMatchObject({width: 155, height: 155});
});

it('states the right distance and duration in the files of the invented journeys', () => {
  for (const journey of inventedJourneys()) {
    const {distanceKm, durationMinutes} = routeOf({...journey, route: undefined}) ?? {};
    const {name, route = {}} = journey;
    expect({name, ...route}).toEqual({name, distanceKm, durationMinutes});
  }
});

it.each<[string, GetSearchData['query'], (hit: JourneyHit) => boolean]>([
  [
    'one of the countries',
    {countries: 'CH,NO'},
    ({countries}) => /Zwitserland|Noorwegen/.test(`${countries}`),
  ],
  [
    'all of the tags',
    {tags: 'beach,dog'},
    ({tags}) => ['beach', 'dog'].every((tag) => tags.some(({identifier}) => identifier === tag)),
  ],
  ['no tag', {tags: ''}, () => true],
  [
    'distance',
    {distanceMin: 100, distanceMax: 250},
    ({totalDistanceKm = 0}) => totalDistanceKm >= 100 && totalDistanceKm <= 250,
  ],
  ['days, the last one too', {durationMin: 8, durationMax: 8}, (hit) => hit.totalNights === 7],
  [
    'starting point',
    {lat: 47.6, lon: 9.4, maxDistanceFromStartingPoint: 50},
    ({name}) => name === 'Once around Lake Constance',
  ],
])('finds public journeys by %s', async (_, query, fits) => {
  const all = await find({});
  const found = await find(query);
  expect(found.journeys).toEqual(all.journeys.filter(fits));
  expect(found.total).toBeGreaterThan(0);
  expect(found.topCountries).toEqual(all.topCountries);
});

it('sorts by date, and finds private journeys only by their ids', async () => {
  const days = (await find({sortBy: 'newest'})).journeys.map(({createdAt}) => createdAt);
  expect(days).toEqual([...days].sort().reverse());
  const hidden = inventedJourneys().find(({isPublic}) => !isPublic)!;
  const {journeys} = await find({journeyIds: `${hidden.id},unknown`});
  expect(journeys.map(({id}) => id)).toEqual([hidden.id]);
  expect((await find({})).journeys).not.toContainEqual(journeys[0]);
});
