import {waitFor} from '@testing-library/react-native';
import type {ExternalServices} from '../src/platform/externalServices/types';
import {createTestBackend, type TestBackend} from './testBackend';

const BACKEND = 'http://mock-backend';

/** The delays of the app's requests, in order. */
let delaysMs: number[] = [];
let isOnline = true;
let app: ExternalServices;
let backend: TestBackend;

beforeEach(() => {
  backend = createTestBackend();
  delaysMs = [];
  isOnline = true;
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (url, init) => {
    await new Promise((resolve) => setTimeout(resolve, delaysMs.shift() ?? 0));
    if (!isOnline) throw new TypeError('Failed to fetch');
    return backend.fetch(url, init);
  });
  jest.isolateModules(() => {
    jest.doMock('../src/platform/device', () => ({device: {backendUrl: BACKEND}}));
    app = require('../src/platform/externalServices').externalServices;
  });
});

const calls = async (service = '') =>
  (await backend.fetch(`${BACKEND}/services/external/calls?service=${service}`)).json();

test('logs calls in the order in which the app made them', async () => {
  await app.analytics.setEnabled(true);
  delaysMs = [20, 10, 0];
  await Promise.all([
    app.analytics.logEvent('session_start', {isAnonymous: true}),
    app.messaging.track('session_start'),
    app.analytics.logScreenView('rootSearchPage'),
  ]);
  expect(await calls()).toMatchObject([
    {service: 'analytics', call: 'setEnabled'},
    {service: 'analytics', call: 'logEvent', params: {params: {isAnonymous: true}}},
    {service: 'messaging', call: 'track', params: {name: 'session_start'}},
    {service: 'analytics', call: 'logScreenView', params: {name: 'rootSearchPage'}},
  ]);
  expect(await calls('messaging')).toHaveLength(1);
});

test('sends no analytics while they are disabled', async () => {
  const {analytics} = app;
  await analytics.logEvent('before');
  await analytics.setEnabled(true);
  await analytics.logEvent('between');
  await analytics.setEnabled(false);
  await analytics.setUserId('7');
  expect(await calls('analytics')).toMatchObject([
    {params: {on: true}},
    {params: {name: 'between'}},
    {params: {on: false}},
  ]);
});

test('calls reject if the backend responds with an error, but not if the connection is lost', async () => {
  backend.traffic.setFault('messaging/identify', {status: 503});
  await expect(app.messaging.identify('7')).rejects.toThrow('503');
  isOnline = false;
  await expect(app.analytics.setUserId('7')).resolves.toBeUndefined();
  await expect(app.messaging.pushStatus()).resolves.toBe('unavailable');
});

test('fetches flags once within the minimum interval, and again after a failure', async () => {
  const {remoteConfig} = app;
  isOnline = false;
  await expect(remoteConfig.fetchAndActivate()).rejects.toThrow('cannot be reached');
  isOnline = true;
  backend.traffic.setFault('remoteConfig/fetchAndActivate', {
    body: {flags: {showJourneys: 'true', limit: '12', ids: '[1,"b"]'}},
  });
  await Promise.all([remoteConfig.fetchAndActivate(), remoteConfig.fetchAndActivate()]);
  expect(await calls('remoteConfig')).toHaveLength(1);
  expect(remoteConfig.value('showJourneys').asBoolean()).toBe(true);
  expect(remoteConfig.value('limit').asNumber()).toBe(12);
  expect(remoteConfig.value('ids').asString()).toBe('[1,"b"]');
  expect(remoteConfig.value('absent').asBoolean()).toBe(false);

  await remoteConfig.setMinimumFetchInterval(0);
  await remoteConfig.fetchAndActivate();
  expect(await calls('remoteConfig')).toHaveLength(3);
});

test('faults can set the push status and trigger the action of an in-app message', async () => {
  backend.traffic.setFault('messaging/askPush', {body: {pushStatus: 'granted'}});
  expect(await app.messaging.askPush({sound: true, badge: false})).toBe('granted');

  const onAction = jest.fn();
  const action = {name: 'open_app_settings', value: ''};
  backend.traffic.setFault('messaging/screen', {body: {inAppAction: action}});
  const stop = app.messaging.onInAppAction(onAction);
  await app.messaging.screen('rootSearchPage');
  stop();
  await app.messaging.screen('rootSearchPage');
  expect(onAction.mock.calls).toEqual([[action]]);
});

test('reports crashes only after `start`, and without the headers of failed requests', async () => {
  const {crashes} = app;
  const error = Object.assign(new Error('Request failed'), {
    toJSON: () => ({headers: {Authorization: 'Bearer secret'}}),
  });
  crashes.capture(error);
  crashes.start({
    dsn: '',
    environment: 'Production',
    sampleRate: 1,
    hasTracing: false,
    hasReplays: false,
    hasPersonalData: false,
  });
  crashes.log('error', ['failed', {error}]);
  crashes.capture(error);
  await waitFor(async () => expect(await calls('crashes')).toHaveLength(3));
  const sent = await calls('crashes');
  expect(sent.map(({call}: {call: string}) => call)).toEqual(['start', 'log', 'capture']);
  expect(sent[2].params.error.message).toBe('Request failed');
  expect(JSON.stringify(sent)).not.toContain('secret');
});
