import {inspect} from 'node:util';
import {set} from '@/core/configRegistry';
import {loadAuth} from '@/platform/auth';
import {
  getV1JourneysPermalink,
  getV1Me,
  getV1UsersByUsername,
  postV1CreateCustomToken,
} from './apiV2';
import {setUpClients} from './clients';
import {startFakeService} from './fakeService';
import {getSearch} from './journeysSearch';
import {getOfflineCountries} from './offline';
import {getSearchResultsList} from './search';

let service: Awaited<ReturnType<typeof startFakeService>>;
beforeAll(async () => {
  service = await startFakeService();
  set('API_URL_V2', `${service.url}/v2`);
  set('SEARCH_PROXY_BASE_URL', `${service.url}/search-service`);
  set('OFFLINE_BASE_URL', `${service.url}/packages/`);
  setUpClients();
});
afterAll(() => service.close());
beforeEach(() => {
  service.behaviour = 'fine';
});

const signIn = async (token: string | null) =>
  jest.mocked((await loadAuth()).getIdToken).mockResolvedValue(token);

test.each<[string, () => Promise<{data?: unknown}>]>([
  [
    '/v2/v1/users/Zo%C3%A9%20%26%20Jan',
    () => getV1UsersByUsername({path: {username: 'Zoé & Jan'}}),
  ],
  [
    '/search-service/search/results/list?sitecodes=1&sitecodes=2&limit=0',
    () => getSearchResultsList({query: {sitecodes: [1, 2], limit: 0, persons: undefined}}),
  ],
  ['/search-service/journeys/search?sortBy=newest', () => getSearch({query: {sortBy: 'newest'}})],
  ['/packages/offline/countries', () => getOfflineCountries()],
])('%s', async (url, call) => {
  await expect(call()).resolves.toMatchObject({data: {fine: true}});
  expect(service.lastRequest.url).toBe(url);
});

test.each([
  ['a token if the operation needs authentication', 'fresh', getV1Me, 'Bearer fresh'],
  ['no token while nobody is signed in', null, getV1Me, undefined],
  ['no token if the operation is public', 'fresh', getOfflineCountries, undefined],
])('sends %s', async (_, token, send, sent) => {
  await signIn(token);
  await send({headers: {'Accept-Language': 'fr'}});
  expect(service.lastRequest.headers).toMatchObject({'accept-language': 'fr'});
  expect(service.lastRequest.headers.authorization).toBe(sent);
});

test('sends the token of the caller, and returns plain text on request', async () => {
  await signIn('fresh');
  service.behaviour = 'text';
  const response = postV1CreateCustomToken({auth: 'own', parseAs: 'text'});
  await expect(response).resolves.toMatchObject({data: 'eyJhbG.e30.'});
  expect(service.lastRequest.headers.authorization).toBe('Bearer own');
});

test.each([
  ['missing', {errors: [{code: 7}]}],
  ['broken', '<h1>Sorry</h1>'],
] as const)('returns the error of a failed response: %s', async (behaviour, error) => {
  service.behaviour = behaviour;
  await expect(getV1Me()).resolves.toMatchObject({error});
});

test.each([
  ['refused', 'fetch failed'],
  ['cut', 'terminated'],
  ['empty', 'broke off'],
  ['webPage', 'JSON'],
] as const)(
  'rejects with an error that contains no token if there is no valid response: %s',
  async (behaviour, reason) => {
    await signIn('secret');
    service.behaviour = behaviour;
    const error = await getV1Me().catch((failure: Error) => failure);
    expect(error).toMatchObject({message: expect.stringContaining(reason)});
    // The error may end up in a log or a crash report.
    expect(inspect(error, {depth: Infinity, showHidden: true})).not.toContain('secret');
  },
);

test('rejects if the token request fails', async () => {
  const failure = new Error('No network');
  jest.mocked((await loadAuth()).getIdToken).mockRejectedValueOnce(failure);
  await expect(getV1Me()).rejects.toBe(failure);
});

test('rejects with an AbortError if the call was cancelled', async () => {
  service.behaviour = 'silent';
  const cancel = new AbortController();
  const call = getV1JourneysPermalink({query: {permalink: 'a'}, signal: cancel.signal});
  setTimeout(() => cancel.abort(), 20);
  await expect(call).rejects.toMatchObject({name: 'AbortError'});
});
