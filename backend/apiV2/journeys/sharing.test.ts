/** @jest-environment node */
import {createCanvas, loadImage} from '@napi-rs/canvas';
import * as apiV2 from '../../../src/api/apiV2';
import {inventedJourneys} from '../../journeys/invented';
import {uuidOf} from '../../journeys/uuid';
import {createTestBackend} from '../../testBackend';

const backend = createTestBackend();
const {fetch, authHeadersOf} = backend;
apiV2.client.setConfig({baseUrl: 'http://mock-backend/services/api-v2', fetch});

const [authorId, otherUserId, visitorId] = ['author', 'stranger', 'visitor'].map(uuidOf);
const author = authHeadersOf(authorId);
const otherUser = authHeadersOf(otherUserId);
const visitor = {
  Authorization: `Bearer ${backend.signIn.idToken({uid: visitorId, provider: 'anonymous'})}`,
};

const create = async (body: Partial<apiV2.CreateJourneyRequest>) => {
  const {data} = await apiV2.postV1Journeys({headers: author, body: {name: 'Trial', ...body}});
  return data!;
};
const read = async (id: string, headers = author) =>
  (await apiV2.getV1JourneysById({headers, path: {id}})).data!;

it('stores up to five photos for each stop', async () => {
  const place = {title: 'Utrecht', geoLocation: {lat: 52.0907, lon: 5.1214}};
  const {id = '', destinations} = await create({destinations: [place]});
  const stopId = destinations![0].id!;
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

  const six = await Promise.all(Array.from({length: 6}, () => request(stopId)));
  const first = six[0].data!;
  const early = await apiV2.postV1JourneysByIdMediaByMediaIdUploadSuccess(report(first.mediaId!));
  expect(early.response.status).toBe(409);
  expect((await put(first.uploadUrl!, 'no picture')).status).toBe(400);
  expect(await photosOf()).toEqual([]);

  const responses = await Promise.all(
    six.map(async ({data}) => {
      await put(data!.uploadUrl!);
      return apiV2.postV1JourneysByIdMediaByMediaIdUploadSuccess(report(data!.mediaId!));
    }),
  );
  const refused = responses.filter(({response}) => response.status === 409);
  expect([refused.length, (await photosOf()).length]).toEqual([1, 5]);
  expect((await request(stopId)).response.status).toBe(409);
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

it('finds a renamed journey by its old links, until it is deleted', async () => {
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

it('counts one heart and one reaction for each user', async () => {
  const {id, inventedReactions, stops} = inventedJourneys()[0];
  const path = {id};
  const heart = async (headers = otherUser) =>
    (await apiV2.postV1JourneysByIdFavorite({headers, path})).data;
  const react = async (type: apiV2.ReactionType) =>
    (await apiV2.postV1JourneysByIdReactions({headers: otherUser, path, body: {type}})).data!;
  const {stats} = await read(id);
  const hearts = stats!.totalFavorites!;

  expect(await heart()).toEqual({isFavorited: true, favoriteCount: hearts + 1});
  expect(await heart(author)).toEqual({isFavorited: true, favoriteCount: hearts + 2});
  expect((await react('fun')).userReaction!.type).toBe('fun');
  expect((await react('cool')).userReaction!.type).toBe('cool');
  const {data: mine} = await apiV2.getV1MeJourneys({headers: otherUser});
  expect(mine).toEqual({favorites: [id], reactions: {[id]: 'cool'}, myJourneys: []});
  const {stats: after, userReaction} = await read(id, otherUser);
  expect(userReaction).toBe('cool');
  expect(after!.reactions).toMatchObject({
    fun: inventedReactions!.fun,
    cool: inventedReactions!.cool + 1,
    totalReactions: stats!.reactions!.totalReactions! + 1,
  });
  expect((await react('cool')).userReaction).toBeNull();
  expect(await heart()).toEqual({isFavorited: false, favoriteCount: hearts + 1});
  expect(await heart(visitor)).toBeUndefined();

  await apiV2.postV1JourneysByIdDestinationsByDestinationIdReactions({
    headers: otherUser,
    path: {id, destinationId: stops[0].id},
    body: {type: 'awesome'},
  });
  const [first, second] = (await read(id, otherUser)).destinations!;
  expect([first.userReaction, second.userReaction]).toEqual(['awesome', null]);
});

const titlesOf = ({destinations = []}: apiV2.JourneyResponse) =>
  destinations.map(({title, activities = []}) => [title, activities.map((each) => each.title)]);

it('copies a journey for another user', async () => {
  const {id, stops} = inventedJourneys()[0];
  const original = await read(id);
  const {data: copy} = await apiV2.postV1JourneysByIdCopy({headers: visitor, path: {id}});
  expect(copy).toMatchObject({name: original.name, copiedFromJourney: id, isPublic: false});
  expect(copy!.author!.userId).toBe(visitorId);
  expect(titlesOf(copy!)).toEqual(titlesOf(original));
  const ids = new Set(stops.map((each) => each.id));
  expect(copy!.destinations!.filter((each) => ids.has(each.id!))).toEqual([]);
  expect((await read(id)).copyCount).toBe(original.copyCount! + 1);
});

it('names the author as in the profile, and deletes journeys together with the account', async () => {
  const anna = inventedJourneys().find(({by}) => !by)!;
  const headers = authHeadersOf(anna.userId);
  const changed = await apiV2.patchV1Me({headers, body: {username: 'AnnaAtHome'}});
  expect(changed.response.status).toBe(200);
  expect((await read(anna.id)).author!.displayName).toBe('AnnaAtHome');
  await apiV2.deleteV1Me({headers});
  expect(await read(anna.id)).toBeUndefined();
});

it('gives a visitor’s journeys to an account only if the request has the visitor’s token', async () => {
  const body = {name: 'Before I had an account'};
  const {data} = await apiV2.postV1Journeys({headers: visitor, body});
  const claim = (headers: Record<string, string>) =>
    apiV2.postV1CustomerioMerge({headers, body: {anonymousId: visitorId, userId: otherUserId}});
  const ownerOf = async () => (await read(data!.id!)).author?.userId;
  const tokenIn = ({Authorization}: {Authorization: string}) => Authorization.split(' ')[1];

  await claim(otherUser);
  await claim({...otherUser, 'Anonymous-Token': tokenIn(author)});
  expect(await ownerOf()).toBe(visitorId);
  await claim({...otherUser, 'Anonymous-Token': tokenIn(visitor)});
  expect(await ownerOf()).toBe(otherUserId);
});
