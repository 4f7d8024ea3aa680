import {loginSuccess, logoutSuccess, reducer as auth, updateUser} from '@/core/auth';
import {createRootReducer, createRootWorkflow, createStore} from '@/core/store/createStore';
import {outside} from '@/platform/outside';
import {logEvent, logRoute} from './analyticsActions';
import {analyticsWorkflow} from './analyticsWorkflow';
import {ANALYTICS_EVENT} from './events';

const {analytics, messaging} = outside;
const {store} = createStore({
  reducer: createRootReducer({auth}),
  workflow: createRootWorkflow({analyticsWorkflow}),
});
const settle = () => new Promise(setImmediate);

/** What both services were told, in the order in which they accepted it. */
let told: unknown[][] = [];
beforeEach(() => {
  told = [];
  const hear =
    (service: string) =>
    async (...call: unknown[]) => {
      await Promise.resolve();
      told.push([service, ...call]);
    };
  jest.spyOn(analytics, 'logEvent').mockImplementation(hear('analytics'));
  jest.spyOn(analytics, 'logScreenView').mockImplementation(hear('analytics'));
  jest.spyOn(messaging, 'track').mockImplementation(hear('messaging'));
  jest.spyOn(messaging, 'screen').mockImplementation(hear('messaging'));
});

it('tells analytics first, then messaging, and both whether the user is anonymous', async () => {
  store.dispatch(logEvent(ANALYTICS_EVENT.MENU_HELP));
  await settle();
  store.dispatch(updateUser({uid: 'anna', isAnonymous: true, email: null, displayName: null}));
  store.dispatch(logEvent(ANALYTICS_EVENT.SAVED_FILTER_APPLY, {type: '"a"', isAnonymous: 'a lie'}));
  await settle();
  store.dispatch(logRoute('searchScreen'));
  await settle();
  expect(told).toEqual([
    ['analytics', 'menu_help', {isAnonymous: undefined}],
    ['messaging', 'menu_help', {isAnonymous: undefined}],
    ['analytics', 'saved_filter_apply', {type: '"a"', isAnonymous: true}],
    ['messaging', 'saved_filter_apply', {type: '"a"', isAnonymous: true}],
    ['analytics', 'searchScreen'],
    ['messaging', 'searchScreen'],
  ]);
});

it('counts each login and logout', async () => {
  store.dispatch(loginSuccess());
  store.dispatch(logoutSuccess());
  await settle();
  const events = told.filter(([service]) => service === 'messaging').map(([, name]) => name);
  expect(events).toEqual(['login_success', 'logout_success']);
});

it('drops what a service refuses, and sends the next', async () => {
  const warned = jest.spyOn(console, 'warn').mockImplementation();
  const refusal = new Error('refused');
  jest.mocked(analytics.logEvent).mockRejectedValueOnce(refusal);
  jest.mocked(messaging.screen).mockRejectedValueOnce(refusal);
  store.dispatch(logEvent(ANALYTICS_EVENT.MENU_HELP));
  store.dispatch(logRoute('searchScreen'));
  store.dispatch(logRoute('routesNavigator'));
  await settle();
  expect(warned.mock.calls).toEqual([
    ['analytics', 'onLogEvent', refusal],
    ['analytics', 'onLogRoute', refusal],
  ]);
  expect(told).toEqual([
    ['analytics', 'searchScreen'],
    ['analytics', 'routesNavigator'],
    ['messaging', 'routesNavigator'],
  ]);
});
