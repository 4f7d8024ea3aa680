import {inspect} from 'node:util';
import type {AxiosError} from 'axios';
import {runSaga} from 'redux-saga';
import {set} from '@/core/configRegistry';
import {loadAuth} from '@/platform/auth';
import {externalServices} from '@/platform/externalServices';
import {apiHttpClient} from './apiHttpClient';
import {startFakeService} from './fakeService';
import {request} from './requestV1';

let service: Awaited<ReturnType<typeof startFakeService>>;
beforeAll(async () => {
  service = await startFakeService();
  set('API_URL', `${service.url}/v1`);
});
afterAll(() => service.close());
beforeEach(() => {
  service.behaviour = 'fine';
});
afterEach(() => jest.restoreAllMocks());

const signIn = async (token: string | null) =>
  jest.mocked((await loadAuth()).getIdToken).mockResolvedValue(token);

type Options = Parameters<typeof request>[2];

/** Sends a request from a workflow, with the token and the language in the store. */
const ask = (url: string, options: Options = {}, locale = 'de') => {
  const state = {configs: {locale}, auth: {tokenResult: {token: 'stored'}}};
  const io = {getState: () => state, onError: () => {}};
  return runSaga(io, request, 'POST', url, options).toPromise() as Promise<unknown>;
};

const paging = {pageIndex: 2, itemsPerPage: 10, sortBy: 'date', Z: 1};
const withAuthentication = true;
const routes = {overrideLocaleForRoutes: true};
const own = {headers: {authorization: 'Bearer own'}};

type Sent = {url: string; authorization?: string};

test.each<[rule: string, string, Options, locale: string, Sent]>([
  [
    'sorts the parameters, including the language',
    '/pois',
    {params: paging},
    'de',
    {url: '/v1/pois?Z=1&itemsPerPage=10&locale=de&pageIndex=2&sortBy=date'},
  ],
  ['requests Spanish routes in English', '/routes', routes, 'es', {url: '/v1/routes?locale=en'}],
  ['requests French routes in French', '/routes', routes, 'fr', {url: '/v1/routes?locale=fr'}],
  [
    'keeps the language of the caller',
    '/routes',
    {...routes, params: {locale: 'it'}},
    'nl',
    {url: '/v1/routes?locale=it'},
  ],
  ['sends no language if that is switched off', '/me', {withLocale: false}, 'de', {url: '/v1/me'}],
  [
    'replaces the token of the caller by the current one',
    'me',
    {...own, withAuthentication, withLocale: false},
    'de',
    {url: '/v1/me', authorization: 'Bearer fresh'},
  ],
])('%s', async (_, url, options, locale, sent) => {
  await signIn('fresh');
  await expect(ask(url, options, locale)).resolves.toMatchObject({data: {fine: true}});
  const {authorization} = service.lastRequest.headers;
  expect({url: service.lastRequest.url, authorization}).toEqual({
    authorization: undefined,
    ...sent,
  });
});

test('sends no token to another host', async () => {
  await signIn('fresh');
  await ask('/check', {baseURL: service.otherHostUrl, withAuthentication});
  expect(service.lastRequest.headers).toMatchObject({host: expect.stringContaining('localhost')});
  expect(service.lastRequest.headers).not.toHaveProperty('authorization');
});

test.each([
  ['removes the token of the caller if nobody is signed in', null, undefined],
  ['keeps the token of the caller if there is no current one', '', 'Bearer own'],
])('%s', async (_, token, authorization) => {
  await signIn(token);
  await apiHttpClient.get(`${service.url}/me`, own);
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
    // The others get no timeout, because the first request on a new machine can be slow.
    const timeout = behaviour === 'silent' ? 100 : 0;
    const options = {withAuthentication, data: {password: 'secret'}, timeout};
    const error = (await ask('/users?key=secret', options).catch((e) => e)) as AxiosError;
    expect(error.message).toMatch(message);
    expect(error.response && {status: error.response.status, data: error.response.data}).toEqual(
      response,
    );
    // The error may end up in a log or a crash report.
    expect(inspect(error, {depth: Infinity, showHidden: true})).not.toMatch(/secret|stored/);
  },
);

test('rejects a web page as response', async () => {
  service.behaviour = 'webPage';
  await expect(ask('/users')).rejects.toThrow('not JSON');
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
    await ask('/pois?position=1,2').catch(() => {});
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
    await expect(ask('/pois')).resolves.toMatchObject({status: 200});
  });
});
