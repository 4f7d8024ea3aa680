/** @jest-environment node */
import type * as apiV2 from '../src/api/apiV2';
import {serve} from './contract/serve';
import type {Fault} from './faults';
import {listen} from './listen';
import {createTestBackend} from './testBackend';

const tags = [{identifier: 'sea'}];
let uploaded: number;
const {app, traffic, authHeadersOf} = createTestBackend();
app.route(
  '/trial',
  serve<typeof apiV2>('contract/api-v2.yaml', {
    getV1JourneysTags: () => [200, tags],
    postV1LocationByIdPhoto: ({body}) => {
      uploaded = body.content.length;
      return [204];
    },
  }),
);

// Uses a real connection, because only there a response can break off.
let server: Awaited<ReturnType<typeof listen>>;
beforeAll(async () => {
  server = await listen(app.fetch);
});
afterAll(() => server.close());

const control = (method: string, fault?: Fault, operation = 'getV1JourneysTags') =>
  fetch(`${server.url}/test/operations/${operation}`, {
    method,
    body: JSON.stringify(fault),
  });
const headers = authHeadersOf('anna');
const getTags = async () => {
  const response = await fetch(`${server.url}/trial/v1/journeys/tags`, {headers});
  return [response.status, await response.text()];
};

const HTML = '<h1>Bad gateway</h1>';
const ERRORS = {errors: [{code: 2001, message: 'Too many'}]};

it.each<[string, Fault, [number, string]]>([
  ['fails with a web page', {status: 502, body: HTML}, [502, HTML]],
  ['fails with errors', {status: 409, body: ERRORS}, [409, JSON.stringify(ERRORS)]],
  ['responds with a web page', {body: HTML}, [200, HTML]],
  ['responds with an empty body', {body: ''}, [200, '']],
  ['responds late', {delayMs: 50}, [200, JSON.stringify(tags)]],
])('an operation %s until the fault is removed', async (_, fault, answer) => {
  const start = Date.now();
  expect((await control('PUT', fault)).status).toBe(204);
  expect(await getTags()).toEqual(answer);
  expect(await getTags()).toEqual(answer);
  expect(Date.now() - start).toBeGreaterThanOrEqual(2 * (fault.delayMs ?? 0) - 2);
  await control('DELETE');
  expect(await getTags()).toEqual([200, JSON.stringify(tags)]);
});

it('cuts off as many responses as `times` says', async () => {
  jest.spyOn(console, 'error').mockImplementation(); // The server logs the error.
  await control('PUT', {isCutOff: true, times: 2});
  await expect(getTags()).rejects.toThrow('terminated');
  await expect(getTags()).rejects.toThrow('terminated');
  expect(await getTags()).toEqual([200, JSON.stringify(tags)]);
});

it('cuts off responses without a body, too, and logs only the start of long texts', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const operation = 'postV1LocationByIdPhoto';
  traffic.setFault(operation, {isCutOff: true});
  const upload = async () => {
    const body = JSON.stringify({content: 'x'.repeat(1_000_000)});
    const url = `${server.url}/trial/v1/location/7/photo`;
    return (await fetch(url, {method: 'POST', headers, body})).text();
  };
  await expect(upload()).rejects.toThrow('terminated');
  expect(uploaded).toBe(1_000_000);
  expect(JSON.stringify(traffic.requests(operation)).length).toBeLessThan(20_000);
});

it('applies one fault to all pictures', async () => {
  const statusOf = async (path: string) => (await fetch(server.url + path)).status;
  traffic.setFault('pictures', {status: 503, times: 2});
  expect(await statusOf('/pictures/landscapes/1.jpg')).toBe(503);
  expect(await statusOf('/pictures/arrival.mp4')).toBe(503);
  expect(await statusOf('/pictures/landscapes/1.jpg')).toBe(200);
});

it.each([
  ['fault', {delay: 50}, 'getV1JourneysTags', [400, 'delay is not listed\n']],
  [
    'operation',
    {delayMs: 50},
    'getV1JourneyTags',
    [404, 'There is no operation getV1JourneyTags\n'],
  ],
])('a misspelt %s is refused', async (_, fault, operation, refusal) => {
  const response = await control('PUT', fault as Fault, operation);
  expect([response.status, await response.text()]).toEqual(refusal);
});

it('logs the requests of the app', async () => {
  await getTags();
  expect(traffic.requests('getV1JourneysTags').at(-1)).toMatchObject({
    method: 'GET',
    url: `${server.url}/trial/v1/journeys/tags`,
    headers: {authorization: headers.Authorization},
  });
});
