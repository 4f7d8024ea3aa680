import {loginSuccess, logoutSuccess, reducer as auth, updateUser} from '@/core/auth';
import {createRootReducer, createRootWorkflow, createStore} from '@/core/store/createStore';
import {externalServices} from '@/platform/externalServices';
import {logEvent, logRoute} from './analyticsActions';
import {analyticsWorkflow} from './analyticsWorkflow';
import {ANALYTICS_EVENT} from './events';

const {analytics, messaging} = externalServices;
const {store} = createStore({
  reducer: createRootReducer({auth}),
  workflow: createRootWorkflow({analyticsWorkflow}),
});
const flushPromises = () => new Promise(setImmediate);

/** The calls that both services accepted, in order. */
let received: unknown[][] = [];
beforeEach(() => {
  received = [];
  const recordCalls =
    (service: string) =>
    async (...call: unknown[]) => {
      await Promise.resolve();
      received.push([service, ...call]);
    };
  jest.spyOn(analytics, 'logEvent').mockImplementation(recordCalls('analytics'));
  jest.spyOn(analytics, 'logScreenView').mockImplementation(recordCalls('analytics'));
  jest.spyOn(messaging, 'track').mockImplementation(recordCalls('messaging'));
  jest.spyOn(messaging, 'screen').mockImplementation(recordCalls('messaging'));
});

it('sends events to analytics, then to messaging, both with `isAnonymous`', async () => {
  store.dispatch(logEvent(ANALYTICS_EVENT.MENU_HELP));
  await flushPromises();
  store.dispatch(updateUser({uid: 'anna', isAnonymous: true, email: null, displayName: null}));
  store.dispatch(logEvent(ANALYTICS_EVENT.SAVED_FILTER_APPLY, {type: '"a"', isAnonymous: 'a lie'}));
  await flushPromises();
  store.dispatch(logRoute('searchScreen'));
  await flushPromises();
  expect(received).toEqual([
    ['analytics', 'menu_help', {isAnonymous: undefined}],
    ['messaging', 'menu_help', {isAnonymous: undefined}],
    ['analytics', 'saved_filter_apply', {type: '"a"', isAnonymous: true}],
    ['messaging', 'saved_filter_apply', {type: '"a"', isAnonymous: true}],
    ['analytics', 'searchScreen'],
    ['messaging', 'searchScreen'],
  ]);
});

it('logs an event for each login and logout', async () => {
  store.dispatch(loginSuccess());
  store.dispatch(logoutSuccess());
  await flushPromises();
  const events = received.filter(([service]) => service === 'messaging').map(([, name]) => name);
  expect(events).toEqual(['login_success', 'logout_success']);
});

it('does not repeat rejected events, and continues with the next ones', async () => {
  const warned = jest.spyOn(console, 'warn').mockImplementation();
  const refusal = new Error('refused');
  jest.mocked(analytics.logEvent).mockRejectedValueOnce(refusal);
  jest.mocked(messaging.screen).mockRejectedValueOnce(refusal);
  store.dispatch(logEvent(ANALYTICS_EVENT.MENU_HELP));
  store.dispatch(logRoute('searchScreen'));
  store.dispatch(logRoute('routesNavigator'));
  await flushPromises();
  expect(warned.mock.calls).toEqual([
    ['analytics', 'onLogEvent', refusal],
    ['analytics', 'onLogRoute', refusal],
  ]);
  expect(received).toEqual([
    ['analytics', 'searchScreen'],
    ['analytics', 'routesNavigator'],
    ['messaging', 'routesNavigator'],
  ]);
});
