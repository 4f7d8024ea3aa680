import {inspect} from 'node:util';
import type {AxiosError} from 'axios';
import {runSaga} from 'redux-saga';
import {set} from '@/core/configRegistry';
import {loadAuth} from '@/platform/auth';
import {externalServices} from '@/platform/externalServices';
import {apiHttpClient} from './apiHttpClient';
import {startFakeService} from './fakeService';
import {request as requestV1} from './requestV1';
import {request as requestV2} from './requestV2';

let service: Awaited<ReturnType<typeof startFakeService>>;
beforeAll(async () => {
  service = await startFakeService();
  set('API_URL', `${service.address}/v1`);
  set('API_URL_V2', `${service.address}/v2/`);
});
afterAll(() => service.close());
beforeEach(() => {
  service.behaviour = 'fine';
});
afterEach(() => jest.restoreAllMocks());

const signIn = async (token: string | null) =>
  jest.mocked((await loadAuth()).getIdToken).mockResolvedValue(token);

type Options = Parameters<typeof requestV1>[2] & Parameters<typeof requestV2>[2];
const wrappers = {v1: requestV1, v2: requestV2};

/** Sends a request from a workflow, with the token and the language in the store. */
const ask = (api: 'v1' | 'v2', url: string, options: Options = {}, locale = 'de') => {
  const state = {configs: {locale}, auth: {tokenResult: {token: 'stored'}}};
  const workflow = wrappers[api] as typeof requestV1;
  const io = {getState: () => state, onError: () => {}};
  return runSaga(io, workflow, 'POST', url, options).toPromise() as Promise<unknown>;
};

const paging = {pageIndex: 2, itemsPerPage: 10, sortBy: 'date', Z: 1};
const withAuthentication = true;
const routes = {overrideLocaleForRoutes: true};
const own = {headers: {authorization: 'Bearer own'}};

type Sent = {url: string; authorization?: string; 'accept-language'?: string};

test.each<[rule: string, 'v1' | 'v2', string, Options, locale: string, Sent]>([
  [
    'sorts the parameters, including the language',
    'v1',
    '/pois',
    {params: paging},
    'de',
    {url: '/v1/pois?Z=1&itemsPerPage=10&locale=de&pageIndex=2&sortBy=date'},
  ],
  [
    'requests Spanish routes in English',
    'v1',
    '/routes',
    routes,
    'es',
    {url: '/v1/routes?locale=en'},
  ],
  [
    'requests French routes in French',
    'v1',
    '/routes',
    routes,
    'fr',
    {url: '/v1/routes?locale=fr'},
  ],
  [
    'keeps the language of the caller',
    'v1',
    '/routes',
    {...routes, params: {locale: 'it'}},
    'nl',
    {url: '/v1/routes?locale=it'},
  ],
  [
    'sends no language if that is switched off',
    'v1',
    '/me',
    {withLocale: false},
    'de',
    {url: '/v1/me'},
  ],
  [
    'replaces the token of the caller by the current one',
    'v1',
    'me',
    {...own, withAuthentication, withLocale: false},
    'de',
    {url: '/v1/me', authorization: 'Bearer fresh'},
  ],
  [
    'sends the language to API v2 as a header',
    'v2',
    'bookings',
    {params: {b: 1, a: 2}},
    'de',
    {url: '/v2/bookings?a=2&b=1', 'accept-language': 'de'},
  ],
  [
    'sends another language on request',
    'v2',
    '/a',
    {lang: 'fr'},
    'de',
    {url: '/v2/a', 'accept-language': 'fr'},
  ],
  [
    'sends the token of the store to API v2',
    'v2',
    '/me',
    {...own, withAuthentication, withLocale: false},
    'de',
    {url: '/v2/me', authorization: 'Bearer stored'},
  ],
  [
    'keeps the token of the caller for API v2',
    'v2',
    '/me',
    {...own, withLocale: false},
    'de',
    {url: '/v2/me', authorization: 'Bearer own'},
  ],
])('%s', async (_, api, url, options, locale, sent) => {
  await signIn('fresh');
  await expect(ask(api, url, options, locale)).resolves.toMatchObject({data: {fine: true}});
  const {authorization, 'accept-language': language} = service.lastRequest.headers;
  // Node sends `*` if the request sets no language.
  expect({url: service.lastRequest.url, authorization, 'accept-language': language}).toEqual({
    authorization: undefined,
    'accept-language': '*',
    ...sent,
  });
});

test.each(['v1', 'v2'] as const)('%s sends no token to another host', async (api) => {
  await signIn('fresh');
  await ask(api, '/check', {baseURL: service.otherHostUrl, withAuthentication});
  expect(service.lastRequest.headers).toMatchObject({host: expect.stringContaining('localhost')});
  expect(service.lastRequest.headers).not.toHaveProperty('authorization');
});

test.each([
  ['removes the token of the caller if nobody is signed in', null, undefined],
  ['keeps the token of the caller if there is no current one', '', 'Bearer own'],
])('%s', async (_, token, authorization) => {
  await signIn(token);
  await apiHttpClient.get(`${service.address}/me`, own);
  expect(service.lastRequest.headers.authorization).toBe(authorization);
});

test.each([
  ['missing', {status: 404, data: {errors: [{code: 7}]}}, /404/],
  ['broken', {status: 500, data: '<h1>Sorry</h1>'}, /500/],
  ['cut', undefined, /./],
  ['refused', undefined, /Network Error/],
  ['silent', undefined, /timeout/],
] as const)(
  'rejects with an error that contains no secrets: %s',
  async (behaviour, response, message) => {
    await signIn('secret');
    service.behaviour = behaviour;
    for (const api of ['v1', 'v2'] as const) {
      // The others get no timeout, because the first request on a new machine can be slow.
      const timeout = behaviour === 'silent' ? 100 : 0;
      const options = {withAuthentication, data: {password: 'secret'}, timeout};
      const error = (await ask(api, '/users?key=secret', options).catch((e) => e)) as AxiosError;
      expect(error.message).toMatch(message);
      expect(error.response && {status: error.response.status, data: error.response.data}).toEqual(
        response,
      );
      // The error may end up in a log or a crash report.
      expect(inspect(error, {depth: Infinity, showHidden: true})).not.toMatch(/secret|stored/);
    }
  },
);

test('rejects a web page as response, but accepts plain text from API v2', async () => {
  service.behaviour = 'webPage';
  await expect(ask('v1', '/users')).rejects.toThrow('no JSON');
  await expect(ask('v2', '/bookings')).rejects.toThrow('web page');
  service.behaviour = 'text';
  await expect(ask('v2', '/create-custom-token')).resolves.toMatchObject({data: 'eyJhbG.e30.'});
});

describe('measuring', () => {
  const metric = {setStatus: jest.fn(), setContentType: jest.fn(), stop: jest.fn(async () => {})};

  test.each([
    ['fine', 200],
    ['missing', 404],
  ] as const)('measures a response: %s', async (behaviour, status) => {
    const start = jest
      .spyOn(externalServices.performance, 'startHttpMetric')
      .mockResolvedValue(metric);
    service.behaviour = behaviour;
    await ask('v1', '/pois?position=1,2').catch(() => {});
    expect(start.mock.calls).toEqual([['/pois', 'POST']]);
    expect(metric.setStatus).toHaveBeenLastCalledWith(status);
    expect(metric.setContentType).toHaveBeenLastCalledWith('application/json');
    expect(metric.stop).toHaveBeenCalled();
  });

  test.each([
    ['rejects', () => Promise.reject(new Error('No measuring'))],
    ['never starts', () => new Promise<never>(() => {})],
    ['never stops', async () => ({...metric, stop: () => new Promise<never>(() => {})})],
  ])('does not delay the request if it %s', async (_, start) => {
    jest.spyOn(externalServices.performance, 'startHttpMetric').mockImplementation(start);
    await expect(ask('v1', '/pois')).resolves.toMatchObject({status: 200});
  });
});
