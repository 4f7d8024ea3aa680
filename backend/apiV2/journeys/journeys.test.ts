/** @jest-environment node */
import * as apiV2 from '../../../src/api/apiV2';
import {client, getSearch} from '../../../src/api/journeysSearch';
import {tags} from '../../journeys/tags';
import {uuidOf} from '../../journeys/uuid';
import {createTestBackend} from '../../testBackend';
import {world} from '../../world/world';

const backend = createTestBackend();
const {fetch, authHeadersOf} = backend;
apiV2.client.setConfig({baseUrl: 'http://mock-backend/services/api-v2', fetch});
client.setConfig({baseUrl: 'http://mock-backend/services/search/journeys', fetch});

const [authorId, otherUserId, visitorId] = ['author', 'stranger', 'visitor'].map(uuidOf);
const author = authHeadersOf(authorId);
const otherUser = authHeadersOf(otherUserId);
const visitor = {
  Authorization: `Bearer ${backend.signIn.idToken({uid: visitorId, provider: 'anonymous'})}`,
};

const utrecht = {lat: 52.0907, lon: 5.1214};
const annecy = {lat: 45.8992, lon: 6.1294};
const reims = {lat: 49.2583, lon: 4.0317};
const stop = (title: string, geoLocation = utrecht) => ({title, geoLocation, nights: 1});

const create = async (body: Partial<apiV2.CreateJourneyRequest>) => {
  const {data} = await apiV2.postV1Journeys({headers: author, body: {name: 'Trial', ...body}});
  return data!;
};
const read = async (id: string, headers = author) =>
  (await apiV2.getV1JourneysById({headers, path: {id}})).data!;

/** Returns "A:x,y B:" for a stop A with activities x and y, and a stop B. Also checks `order`. */
const describeOrder = ({destinations = []}: apiV2.JourneyResponse) => {
  expect(destinations.map(({order}) => order)).toEqual(destinations.map((_, index) => index + 1));
  return destinations
    .map(({id, title, activities = []}) => {
      activities.forEach(({order, destinationId}, index) =>
        expect([order, destinationId]).toEqual([index + 1, id]),
      );
      return `${title}:${activities.map((activity) => activity.title).join()}`;
    })
    .join(' ');
};

it('keeps a planned journey as it was sent', async () => {
  const {sitecode, name, lat, lon} = world.sites[0];
  const created = await create({
    name: ' Home to the lake! ',
    isDraft: false,
    tags: [tags[1].id],
    routeOptions: {avoidToll: true},
    routeInfo: {distanceKm: 1234.567, durationMinutes: 890},
    destinations: [
      {title: name, sitecode: `${sitecode}`, nights: 2},
      {...stop('Somewhere', annecy), osmId: 'n1', country: {en: 'Elsewhere'}, countryCode: 'XX'},
      {...stop('No country', reims), osmId: 'n2'},
      stop('In the wild'),
    ],
  });
  expect(await read(created.id!)).toEqual(created);
  expect(created).toMatchObject({
    name: 'Home to the lake!',
    permalink: expect.stringMatching(/^traveller\/journeys\/home-to-the-lake-\d+$/),
    isPublic: false,
    totalNights: 5,
    totalDistanceKm: 1234.567,
    routeInfo: {distanceKm: 1234.567, durationMinutes: 890},
    routeOptions: {avoidToll: true, avoidFerry: false},
    tags: [{identifier: 'lakes', name: 'Lakes'}],
  });
  expect(created.routeInfo!.coordinates!.length).toBeGreaterThan(100);
  expect(
    created.destinations!.map(({type, country, geoLocation}) => [type, country, geoLocation]),
  ).toEqual([
    ['location', expect.any(String), {lat, lon}],
    ['osmLocation', 'Elsewhere', annecy],
    ['osmLocation', 'France', reims],
    ['geoLocation', 'Netherlands', utrecht],
  ]);
});

it('lists a country once, even if the app has sent its code for only one of two stops', async () => {
  const country = {en: 'Netherlands'};
  const {countries} = await create({
    destinations: [
      {...stop('Point on the map'), country},
      {...stop('Town'), country, countryCode: 'NL'},
    ],
  });
  expect(countries).toEqual(['Netherlands']);
});

describe('a journey of three stops', () => {
  let id: string;
  let stops: Record<string, string>;
  let activities: Record<string, string>;

  beforeEach(async () => {
    const {destinations, ...journey} = await create({
      routeInfo: {distanceKm: 1, durationMinutes: 1},
      destinations: [stop('A'), stop('B', reims), stop('C', annecy)],
    });
    id = journey.id!;
    stops = Object.fromEntries(destinations!.map((each) => [each.title, each.id!]));
    activities = {};
    for (const [place, title] of ['Ax', 'Ay', 'Az', 'Bv', 'Bw']) {
      const path = {journeyId: id, destinationId: stops[place]};
      const {data} = await apiV2.postV1JourneysByJourneyIdDestinationsByDestinationIdActivities({
        headers: author,
        path,
        body: {title},
      });
      activities[title] = data!.id!;
    }
  });

  const putStop = (title: string, body: apiV2.UpdateSingleDestinationRequest, headers = author) =>
    apiV2.putV1JourneysByJourneyIdDestinationsByDestinationId({
      headers,
      path: {journeyId: id, destinationId: stops[title]},
      body,
    });
  const putActivity = (
    from: string,
    title: string,
    body: Omit<apiV2.UpdateActivityRequest, 'title'>,
  ) =>
    apiV2.putV1JourneysByJourneyIdDestinationsByDestinationIdActivitiesByActivityId({
      headers: author,
      path: {journeyId: id, destinationId: stops[from], activityId: activities[title]},
      body: {title, ...body},
    });

  it.each([
    ['C', 1, 'C: A:x,y,z B:v,w'],
    ['A', 2, 'B:v,w A:x,y,z C:'],
    ['A', 99, 'B:v,w C: A:x,y,z'],
    ['B', -3, 'B:v,w A:x,y,z C:'],
    ['B', 2, 'A:x,y,z B:v,w C:'],
  ])('moves stop %s to position %i, and renumbers the others', async (title, order, wanted) => {
    const {data} = await putStop(title, {order});
    const journey = await read(id);
    expect(describeOrder(journey)).toBe(wanted);
    expect(journey.destinations).toContainEqual(data);
  });

  it.each([
    ['A', 'z', 'A', 1, 'A:z,x,y B:v,w C:'],
    ['A', 'x', 'A', 3, 'A:y,z,x B:v,w C:'],
    ['A', 'y', 'B', 2, 'A:x,z B:v,y,w C:'],
    ['B', 'v', 'C', 7, 'A:x,y,z B:w C:v'],
    ['B', 'w', 'A', 0, 'A:w,x,y,z B:v C:'],
  ])(
    'moves from stop %s activity %s to stop %s, position %i',
    async (from, title, to, order, wanted) => {
      const {data} = await putActivity(from, title, {order, destinationId: stops[to]});
      const journey = await read(id);
      expect(describeOrder(journey)).toBe(wanted);
      expect(journey.destinations!.flatMap((each) => each.activities)).toContainEqual(data);
      const secondResponse = await putActivity(from, title, {order: 1});
      expect(secondResponse.response.status).toBe(from === to ? 200 : 404);
    },
  );

  it('keeps missing fields and clears empty ones', async () => {
    const text = {description: 'Fog until noon'};
    await putStop('A', {order: 1, ...text, nights: 4});
    await putActivity('A', 'x', {order: 1, ...text});
    await putStop('A', {order: 2, title: null});
    await putActivity('A', 'x', {order: 3});
    const [, moved] = (await read(id)).destinations!;
    expect(moved).toMatchObject({title: 'A', nights: 4, ...text});
    expect(moved.activities![2]).toMatchObject({title: 'x', ...text});
    expect((await putStop('A', {order: 1, description: ''})).data!.description).toBe('');
  });

  it('recalculates the distance if the stops change their order', async () => {
    await putStop('A', {order: 1, nights: 9});
    expect((await read(id)).totalDistanceKm).toBe(1);
    await putStop('A', {order: 3});
    const {data} = await apiV2.postV1JourneysCalculateRoute({
      headers: visitor,
      body: {coordinates: [reims, annecy, utrecht]},
    });
    expect((await read(id)).routeInfo).toEqual(data);
  });

  it('changes a stop from a site to a place on the map, and to a point', async () => {
    const [site] = world.sites;
    const {data: atSite} = await putStop('A', {
      order: 1,
      title: site.name,
      sitecode: `${site.sitecode}`,
      osmId: null,
    });
    expect(atSite).toMatchObject({type: 'location', geoLocation: {lat: site.lat, lon: site.lon}});
    expect((await putStop('A', {order: 1, osmId: 'n1'})).response.status).toBe(400);
    const place = {title: 'Reims', osmId: 'n1', sitecode: null, geoLocation: reims};
    const {data: atPlace} = await putStop('A', {order: 1, ...place, country: {en: 'Elsewhere'}});
    expect(atPlace).toMatchObject({type: 'osmLocation', country: 'Elsewhere', sitecode: null});
    const {data: atPoint} = await putStop('A', {order: 1, osmId: null, geoLocation: annecy});
    expect(atPoint).toMatchObject({type: 'geoLocation', country: 'France', geoLocation: annecy});
  });

  it('can only be changed by its author', async () => {
    const path = {id};
    const refused = [
      putStop('A', {order: 2}, otherUser),
      apiV2.putV1JourneysByIdDetails({headers: otherUser, path, body: {isPublic: true}}),
      apiV2.deleteV1JourneysById({headers: otherUser, path}),
      apiV2.postV1JourneysByIdMediaRequestUpload({
        headers: otherUser,
        path,
        body: {
          entityId: id,
          entityType: 'journey',
          contentType: 'image/jpeg',
          contentLength: 1,
        },
      }),
    ];
    expect((await Promise.all(refused)).map(({response}) => response.status)).toEqual([
      403, 403, 403, 403,
    ]);
    expect(describeOrder(await read(id, otherUser))).toBe('A:x,y,z B:v,w C:');
    const {data} = await getSearch({query: {sortBy: 'newest'}});
    expect(data!.journeys.map((hit) => hit.id)).not.toContain(id);
  });
});
