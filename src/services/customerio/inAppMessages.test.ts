import {reducer as auth} from '@/core/auth';
import {reducer as configs} from '@/core/configs/configsSlice';
import {createRootReducer, createRootWorkflow, createStore} from '@/core/store/createStore';
import {links} from '@/platform/links';
import {externalServices} from '@/platform/externalServices';
import type {InAppAction} from '@/platform/externalServices/types';
import {appStore} from '@/platform/store';
import {askForPermissionStatusTriggered} from '../notifications/notificationsSlice';
import {initialize} from './customerioActions';
import {customerioWorkflow} from './customerioWorkflow';

const effects: string[] = [];
const recordEffect = (what: string) => async () => void effects.push(what);
const listeners = new Set<(action: InAppAction) => void>();
const press = (action: InAppAction) => listeners.forEach((listener) => listener(action));

beforeAll(async () => {
  const {messaging} = externalServices;
  jest
    .spyOn(messaging, 'dismissInAppMessage')
    .mockImplementation(() => void effects.push('dismiss'));
  jest.spyOn(appStore, 'askReview').mockImplementation(recordEffect('review'));
  jest.spyOn(links, 'openAppSettings').mockImplementation(recordEffect('settings'));
  jest.spyOn(messaging, 'onInAppAction').mockImplementation((listener) => {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  });
  const {store} = createStore({
    reducer: createRootReducer({
      auth,
      configs,
      lastAction: (_, {type}) => {
        if (type === String(askForPermissionStatusTriggered)) effects.push('ask');
        return null;
      },
    }),
    workflow: createRootWorkflow({customerioWorkflow}),
  });
  await store.dispatch(initialize());
  // After a second start, the app must still do each thing only once.
  await store.dispatch(initialize());
});
beforeEach(() => {
  effects.length = 0;
});

it.each<[name: string | undefined, effect: string[]]>([
  ['Request_Store_Review', ['dismiss', 'review']],
  ['OPEN_APP_SETTINGS', ['dismiss', 'settings']],
  ['ask_push_permission', ['dismiss', 'ask']],
  // The previous action is still waiting for its response.
  ['open_app_settings', ['dismiss', 'settings']],
  ['win_a_camper', ['dismiss']],
  [undefined, ['dismiss']],
])('performs the action of the button "%s"', (name, effect) => {
  press({name});
  expect(effects).toEqual(effect);
});

it('handles further buttons after an action has failed', async () => {
  const logged = jest.spyOn(console, 'error').mockImplementation();
  jest.mocked(links.openAppSettings).mockRejectedValueOnce(new Error('no settings'));
  press({name: 'open_app_settings'});
  await new Promise(setImmediate);
  expect(logged).toHaveBeenCalledTimes(1);
  press({name: 'request_store_review'});
  expect(effects).toEqual(['dismiss', 'dismiss', 'review']);
});
