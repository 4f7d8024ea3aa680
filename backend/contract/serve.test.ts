/** @jest-environment node */
import * as apiV2 from '../../src/api/apiV2';
import * as search from '../../src/api/search';
import {createTestBackend, type TestBackend} from '../testBackend';
import {refuse} from './refuse';
import {serve} from './serve';

const coast = {id: 'l1', name: 'Coast', description: '', siteCodes: [], count: 0, type: 'custom'};
let stored: object[];
let asked: object;

const lists = serve<typeof apiV2>('contract/api-v2.yaml', {
  getV1MeFavoritesLocationsLists: () => [200, stored as (typeof coast)[]],
  postV1MeFavoritesLocationsLists: ({body, user}) => [
    200,
    {...coast, name: body.name, id: user.id},
  ],
  deleteV1MeFavoritesLocationsListsByListId: ({path, user}) =>
    path.listId === user.id ? [204] : refuse(403, 2001, 'This list belongs to somebody else'),
});
const sites = serve<typeof search>('contract/search.yaml', {
  getSearchResultsList: ({query, locale}) => {
    asked = {...query, locale};
    return [200, {items: []}];
  },
});

let backend: TestBackend;
let reportedBugs: string[];

beforeEach(() => {
  stored = [coast];
  reportedBugs = [];
  backend = createTestBackend({reportBug: (message) => reportedBugs.push(message)});
  backend.app.route('/lists', lists).route('/sites', sites);
  const {fetch} = backend;
  apiV2.client.setConfig({baseUrl: 'http://mock-backend/lists', fetch});
  search.client.setConfig({baseUrl: 'http://mock-backend/sites', fetch});
});

const getLists = (headers: {Authorization?: string} = backend.authHeadersOf('anna')) =>
  apiV2.getV1MeFavoritesLocationsLists({headers});

it('passes parsed parameters and bodies to handlers', async () => {
  await search.getSearchResultsList({
    query: {limit: 5, sitecodes: [7], isBookable: true},
    headers: {'Accept-Language': 'fr'},
  });
  expect(asked).toEqual({limit: 5, sitecodes: [7], isBookable: true, locale: 'fr'});

  const headers = backend.authHeadersOf('anna');
  const {data} = await apiV2.postV1MeFavoritesLocationsLists({headers, body: {name: 'Alps'}});
  expect(data).toEqual({...coast, name: 'Alps', id: 'anna'});
});

it.each([
  ['a misspelt field', {...coast, coverPhotto: ''}, '0.coverPhotto is not listed'],
  ['a missing field', {...coast, name: undefined}, '0.name is missing'],
  ['a wrong type', {...coast, id: 42}, '0.id must be string'],
])('reports a response with %s in one line', async (_, list, problem) => {
  stored = [list];
  const {response} = await getLists();
  expect(response?.status).toBe(500);
  expect(reportedBugs).toEqual([
    `getV1MeFavoritesLocationsLists 200 breaks the contract: ${problem}`,
  ]);
});

it.each([
  ['invalid JSON', '/lists/v1/me/favorites/locations/lists', '{"name"', 'body: it is no JSON'],
  ['an incomplete body', '/lists/v1/me/favorites/locations/lists', '{}', 'body: name is missing'],
  ['a wrong query', '/sites/search/results/list?limit=many', undefined, 'query: limit must be int'],
])('responds with 400 to %s', async (_, path, body, message) => {
  const response = await backend.fetch(`http://mock-backend${path}`, {
    method: body ? 'POST' : 'GET',
    headers: backend.authHeadersOf('anna'),
    body,
  });
  expect(response.status).toBe(400);
  expect(await response.json()).toMatchObject({
    errors: [{code: 400, message: expect.stringContaining(message)}],
  });
});

it('requires a valid token, and the permission of the handler', async () => {
  const [head, body] = backend.authHeadersOf('anna').Authorization.split('.');
  const stranger = createTestBackend().authHeadersOf('anna');
  const forged = {Authorization: `${head}.${body}.${stranger.Authorization.split('.')[2]}`};
  jest.useFakeTimers({now: Date.now() - 61 * 60_000, doNotFake: ['nextTick', 'queueMicrotask']});
  const expired = backend.authHeadersOf('anna');
  jest.useRealTimers();
  for (const headers of [{}, stranger, forged, expired]) {
    expect((await getLists(headers)).response?.status).toBe(401);
  }

  const deleteList = (listId: string) =>
    apiV2.deleteV1MeFavoritesLocationsListsByListId({
      path: {listId},
      headers: backend.authHeadersOf('anna'),
    });
  expect((await deleteList('anna')).response?.status).toBe(204);
  const {response, error} = await deleteList('ben');
  expect(response?.status).toBe(403);
  expect(error).toEqual({errors: [{code: 2001, message: 'This list belongs to somebody else'}]});
});
