import {reducer as auth, updateUser} from '@/core/auth';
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
const event = ANALYTICS_EVENT.SESSION_START;

it('tells both services of an event, and whether the user is anonymous', async () => {
  const logged = jest.spyOn(analytics, 'logEvent');
  const tracked = jest.spyOn(messaging, 'track');
  store.dispatch(updateUser({uid: 'anna', isAnonymous: true, email: null, displayName: null}));
  store.dispatch(logEvent(event, {source: 'tab', isAnonymous: 'a lie'}));
  await settle();
  expect(logged.mock.calls).toEqual([[event, {source: 'tab', isAnonymous: true}]]);
  expect(tracked.mock.calls).toEqual(logged.mock.calls);
});

it('drops an event that analytics refuses, and sends the next', async () => {
  const warned = jest.spyOn(console, 'warn').mockImplementation();
  const refusal = new Error('refused');
  jest.spyOn(analytics, 'logScreenView').mockRejectedValueOnce(refusal);
  const shown = jest.spyOn(messaging, 'screen');
  store.dispatch(logRoute('searchScreen'));
  store.dispatch(logRoute('routesNavigator'));
  await settle();
  expect(warned.mock.calls).toEqual([['analytics', 'onLogRoute', refusal]]);
  expect(shown.mock.calls).toEqual([['routesNavigator']]);
});
