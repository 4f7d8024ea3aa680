import {initialize} from '@/core/appActions';
import {getConfigs} from '@/core/configs/configsSlice';
import {setLocale} from '@/i18n/i18nActions';
import {loadAuth} from '@/platform/auth';
import {createFakeAuth} from '@/platform/auth/fakeAuth';
import {readConnection} from '@/platform/connectivity';
import {device} from '@/platform/device';
import {plainStorage, secureStorage} from '@/platform/settings';
import {createStore} from './store';

jest.mock('@/platform/auth', () => ({loadAuth: jest.fn()}));

/** Starts the app, waits until it is initialized, and ends it. The stored settings remain. */
const startOnce = async () => {
  const {store, workflowTask} = createStore();
  await store.dispatch(initialize());
  const {appOpenedCounter, locale} = getConfigs(store.getState());
  workflowTask?.cancel();
  return {appOpenedCounter, locale};
};
const startTimes = async (times: number) => {
  const starts = [];
  while (starts.length < times) starts.push(await startOnce());
  return starts;
};

beforeEach(async () => {
  await Promise.all([secureStorage.remove('configs'), plainStorage.remove('INITIAL_OS_LANGUAGE')]);
  jest.mocked(loadAuth).mockResolvedValue(createFakeAuth());
  jest.spyOn(console, 'error').mockImplementation();
});
afterEach(() => jest.restoreAllMocks());

it('counts the starts and keeps the first language', async () => {
  jest.spyOn(device, 'bestLanguage').mockReturnValueOnce('de').mockReturnValue('fr');
  const starts = await startTimes(9);
  expect(starts.map((start) => start.appOpenedCounter)).toEqual([0, 1, 2, 3, 4, 5, 6, 0, 0]);
  expect(new Set(starts.map((start) => start.locale))).toEqual(new Set(['de']));
});

it('counts the starts and uses English on a phone without a supported language', async () => {
  jest.spyOn(device, 'bestLanguage').mockReturnValue(undefined);
  expect(await startTimes(3)).toEqual([
    {appOpenedCounter: 0, locale: 'en'},
    {appOpenedCounter: 1, locale: 'en'},
    {appOpenedCounter: 2, locale: 'en'},
  ]);
});

it('changes the language while the initialization never finishes', async () => {
  const {store, workflowTask} = createStore();
  await new Promise<void>((reached) => {
    jest.mocked(readConnection).mockImplementationOnce(() => {
      reached();
      return new Promise(() => {});
    });
    void store.dispatch(initialize());
  });
  await store.dispatch(setLocale('it'));
  expect(getConfigs(store.getState()).locale).toBe('it');
  workflowTask?.cancel();
});
