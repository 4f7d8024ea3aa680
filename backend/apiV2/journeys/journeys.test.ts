/** @jest-environment node */
import {createCanvas, loadImage} from '@napi-rs/canvas';
import * as apiV2 from '../../../src/api/apiV2';
import {client, getSearch} from '../../../src/api/journeysSearch';
import {inventedJourneys} from '../../journeys/invented';
import {tags} from '../../journeys/tags';
import {uuidOf} from '../../journeys/uuid';
import {createTestBackend} from '../../testBackend';
import {world} from '../../world/world';

const backend = createTestBackend();
const {fetch, tokenOf} = backend;
apiV2.client.setConfig({baseUrl: 'http://stand-in/services/api-v2', fetch});
client.setConfig({baseUrl: 'http://stand-in/services/search/journeys', fetch});

const [authorId, strangerId, visitorId] = ['author', 'stranger', 'visitor'].map(uuidOf);
const author = tokenOf(authorId);
const stranger = tokenOf(strangerId);
const visitor = {
  Authorization: `Bearer ${backend.signIn.idToken({uid: visitorId, provider: 'anonymous'})}`,
};

const utrecht = {lat: 52.0907, lon: 5.1214};
const annecy = {lat: 45.8992, lon: 6.1294};
const reims = {lat: 49.2583, lon: 4.0317};
const stop = (title: string, geoLocation = utrecht) => ({title, geoLocation, nights: 1});

const create = async (body: Partial<apiV2.CreateJourneyRequest> = {}, headers = author) => {
  const {data} = await apiV2.postV1Journeys({headers, body: {name: 'Trial', ...body}});
  return data!;
};
const read = async (id: string, headers = author) =>
  (await apiV2.getV1JourneysById({headers, path: {id}})).data!;

/** "A:x,y B:" for stops A and B of which the first has two activities, with the orders checked. */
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
  ])('moves stop %s to %i, and the others out of its way', async (title, order, wanted) => {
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
  ])('moves from %s activity %s to %s, place %i', async (from, title, to, order, wanted) => {
    const {data} = await putActivity(from, title, {order, destinationId: stops[to]});
    const journey = await read(id);
    expect(describeOrder(journey)).toBe(wanted);
    expect(journey.destinations!.flatMap((each) => each.activities)).toContainEqual(data);
    const again = await putActivity(from, title, {order: 1});
    expect(again.response.status).toBe(from === to ? 200 : 404);
  });

  it('keeps what a change leaves out, and empties what it empties', async () => {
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

  it('measures the road anew once it leads elsewhere', async () => {
    await putStop('A', {order: 1, nights: 9});
    expect((await read(id)).totalDistanceKm).toBe(1);
    await putStop('A', {order: 3});
    const {data} = await apiV2.postV1JourneysCalculateRoute({
      headers: visitor,
      body: {coordinates: [reims, annecy, utrecht]},
    });
    expect((await read(id)).routeInfo).toEqual(data);
  });

  it('replaces a site by a place of the map, and back', async () => {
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

  it('belongs to its author alone', async () => {
    const path = {id};
    const refused = [
      putStop('A', {order: 2}, stranger),
      apiV2.putV1JourneysByIdDetails({headers: stranger, path, body: {isPublic: true}}),
      apiV2.deleteV1JourneysById({headers: stranger, path}),
      apiV2.postV1JourneysByIdMediaRequestUpload({
        headers: stranger,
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
    expect(describeOrder(await read(id, stranger))).toBe('A:x,y,z B:v,w C:');
    const {data} = await getSearch({query: {sortBy: 'newest'}});
    expect(data!.journeys.map((hit) => hit.id)).not.toContain(id);
  });

  it('gets photos, five for each place at most', async () => {
    const file = await createCanvas(90, 60).encode('png');
    const request = (entityId: string, entityType: 'journey' | 'destination' = 'destination') =>
      apiV2.postV1JourneysByIdMediaRequestUpload({
        headers: author,
        path: {id},
        body: {entityId, entityType, contentType: 'image/png', contentLength: file.length},
      });
    const put = (url: string, body: BodyInit = new Uint8Array(file)) =>
      fetch(url, {method: 'PUT', body, headers: {'Content-Type': 'image/png'}});
    const report = (mediaId: string) => ({headers: author, path: {id, mediaId}});
    const photosOf = async () => (await read(id)).destinations![0].photos!;

    const six = await Promise.all(Array.from({length: 6}, () => request(stops.A)));
    const first = six[0].data!;
    const early = await apiV2.postV1JourneysByIdMediaByMediaIdUploadSuccess(report(first.mediaId!));
    expect(early.response.status).toBe(409);
    expect((await put(first.uploadUrl!, 'no picture')).status).toBe(400);
    expect(await photosOf()).toEqual([]);

    const answers = await Promise.all(
      six.map(async ({data}) => {
        await put(data!.uploadUrl!);
        return apiV2.postV1JourneysByIdMediaByMediaIdUploadSuccess(report(data!.mediaId!));
      }),
    );
    const refused = answers.filter(({response}) => response.status === 409);
    expect([refused.length, (await photosOf()).length]).toEqual([1, 5]);
    expect((await request(stops.A)).response.status).toBe(409);
    const [shown] = await photosOf();
    const picture = await fetch(shown.photoUrl!);
    expect(await loadImage(await picture.arrayBuffer())).toMatchObject({width: 90, height: 60});
    expect((await put(shown.photoUrl!)).status).toBe(403);

    await apiV2.deleteV1JourneysByIdMediaByMediaId(report(shown.id!));
    expect((await fetch(shown.photoUrl!)).status).toBe(404);
    expect(await photosOf()).toHaveLength(4);

    const {data: cover} = await request(id, 'journey');
    await put(cover!.uploadUrl!);
    await apiV2.postV1JourneysByIdMediaByMediaIdUploadSuccess(report(cover!.mediaId!));
    expect((await read(id)).coverPhotoUrl).toBe(cover!.photoUrl);
    await apiV2.postV1JourneysByIdMediaByMediaIdUploadFailed(report(cover!.mediaId!));
    expect((await read(id)).coverPhotoUrl).toBeNull();
  });
});

it('is found by its former links after it got another name, until it is deleted', async () => {
  const {id, permalink} = await create({name: 'Plans'});
  const path = {id: id!};
  const {data: renamed} = await apiV2.putV1JourneysByIdDetails({
    headers: author,
    path,
    body: {name: 'Memories', isPublic: true, tags: null},
  });
  const byLink = (link: string) => apiV2.getV1JourneysPermalink({query: {permalink: link}});
  for (const link of [permalink!, renamed!.permalink!]) {
    expect((await byLink(link)).data).toMatchObject({id, name: 'Memories', isPublic: true});
  }
  await apiV2.deleteV1JourneysById({headers: author, path});
  expect((await byLink(permalink!)).response.status).toBe(404);
  const {data: mine} = await apiV2.getV1MeJourneys({headers: author});
  expect(mine!.myJourneys).not.toContain(id);
});

it('counts hearts and reactions, one of each for everybody', async () => {
  const {id, crowd, stops} = inventedJourneys()[0];
  const path = {id};
  const heart = async (headers = stranger) =>
    (await apiV2.postV1JourneysByIdFavorite({headers, path})).data;
  const react = async (type: apiV2.ReactionType) =>
    (await apiV2.postV1JourneysByIdReactions({headers: stranger, path, body: {type}})).data!;
  const {stats} = await read(id);
  const hearts = stats!.totalFavorites!;

  expect(await heart()).toEqual({isFavorited: true, favoriteCount: hearts + 1});
  expect(await heart(author)).toEqual({isFavorited: true, favoriteCount: hearts + 2});
  expect((await react('fun')).userReaction!.type).toBe('fun');
  expect((await react('cool')).userReaction!.type).toBe('cool');
  const {data: mine} = await apiV2.getV1MeJourneys({headers: stranger});
  expect(mine).toEqual({favorites: [id], reactions: {[id]: 'cool'}, myJourneys: []});
  const {stats: after, userReaction} = await read(id, stranger);
  expect(userReaction).toBe('cool');
  expect(after!.reactions).toMatchObject({
    fun: crowd!.fun,
    cool: crowd!.cool + 1,
    totalReactions: stats!.reactions!.totalReactions! + 1,
  });
  expect((await react('cool')).userReaction).toBeNull();
  expect(await heart()).toEqual({isFavorited: false, favoriteCount: hearts + 1});
  expect(await heart(visitor)).toBeUndefined();

  await apiV2.postV1JourneysByIdDestinationsByDestinationIdReactions({
    headers: stranger,
    path: {id, destinationId: stops[0].id},
    body: {type: 'awesome'},
  });
  const [first, second] = (await read(id, stranger)).destinations!;
  expect([first.userReaction, second.userReaction]).toEqual(['awesome', null]);
});

it('copies a journey for whoever wants to make it too', async () => {
  const {id, stops} = inventedJourneys()[0];
  const original = await read(id);
  const {data: copy} = await apiV2.postV1JourneysByIdCopy({headers: visitor, path: {id}});
  expect(copy).toMatchObject({name: original.name, copiedFromJourney: id, isPublic: false});
  expect(copy!.author!.userId).toBe(visitorId);
  expect(describeOrder(copy!)).toBe(describeOrder(original));
  const ids = new Set(stops.map((each) => each.id));
  expect(copy!.destinations!.filter((each) => ids.has(each.id!))).toEqual([]);
  expect((await read(id)).copyCount).toBe(original.copyCount! + 1);
});

it('stays with an author who takes another username, and goes with the account', async () => {
  const anna = inventedJourneys().find(({by}) => !by)!;
  const headers = tokenOf(anna.userId);
  const changed = await apiV2.patchV1Me({headers, body: {username: 'AnnaAtHome'}});
  expect(changed.response.status).toBe(200);
  expect((await read(anna.id)).author!.displayName).toBe('AnnaAtHome');
  await apiV2.deleteV1Me({headers});
  expect(await read(anna.id)).toBeUndefined();
});
