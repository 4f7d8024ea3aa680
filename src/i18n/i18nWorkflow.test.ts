import {get} from '@/core/configRegistry';
import {getLocale, initialize as loadConfigs, reducer} from '@/core/configs/configsSlice';
import {configsWorkflow} from '@/core/configs/configsWorkflow';
import {createRootReducer, createRootWorkflow, createStore} from '@/core/store/createStore';
import {device} from '@/platform/device';
import {plainStorage, secureStorage} from '@/platform/settings';
import {fetchMessagesEarly, predictLocale} from './fetchMessagesEarly';
import {initialize, setLocale} from './i18nActions';
import {i18nWorkflow, INITIAL_OS_LANGUAGE} from './i18nWorkflow';
import {useLoadedMessages} from './supportedLanguages';

jest.mock('@/core/configRegistry', () => {
  const values = new Map([['WEBSITE_BASE_URL', 'https://tarvio.example']]);
  return {
    get: (key: string) => values.get(key),
    set: (key: string, value: string) => values.set(key, value),
  };
});

const bestLanguage = jest.spyOn(device, 'bestLanguage');
const setSystemLanguage = jest.spyOn(device, 'setSystemLanguage');

const createApp = () =>
  createStore({
    reducer: createRootReducer({configs: reducer}),
    workflow: createRootWorkflow({configsWorkflow, i18nWorkflow}),
  }).store;

/** A start of the app on the same phone: a new store, the same storage. */
const startApp = async (phoneLanguage: string | undefined) => {
  bestLanguage.mockReturnValue(phoneLanguage);
  const store = createApp();
  await store.dispatch(loadConfigs()).catch(() => {});
  const language = await store.dispatch(initialize()).then(
    (success) => success.language,
    () => 'failed',
  );
  return {store, language};
};

const stored = async () => ({
  locale: JSON.parse(String(await secureStorage.get('configs')))?.locale,
  choice: await plainStorage.get(INITIAL_OS_LANGUAGE),
});

beforeEach(async () => {
  jest.spyOn(console, 'error').mockImplementation();
  await plainStorage.remove(INITIAL_OS_LANGUAGE);
  await secureStorage.remove('configs');
});

it('uses the language of the phone only at the first start', async () => {
  expect((await startApp('de')).language).toBe('de');
  expect(await stored()).toEqual({locale: 'de', choice: 'de'});
  expect(get('FAQ_URL')).toBe('https://tarvio.example/de/content/hilfe');

  expect((await startApp('es')).language).toBe('de');
});

it('stores English if no language matches, and reads the phone language again at the next start', async () => {
  const {store, language} = await startApp(undefined);
  expect([language, getLocale(store.getState())]).toEqual(['failed', 'en']);
  expect(await stored()).toEqual({locale: 'en', choice: null});

  expect((await startApp('nl')).language).toBe('nl');
});

it('keeps the chosen language on a phone without a matching language', async () => {
  const {store} = await startApp(undefined);
  await store.dispatch(setLocale('fr'));
  expect(await stored()).toEqual({locale: 'fr', choice: 'fr'});

  expect((await startApp('it')).language).toBe('fr');
  expect(get('PRIVACY_POLICY_URL')).toBe('https://tarvio.example/fr/content/privacy-statement');
});

it('keeps the chosen language on a phone restored from a backup, without the encrypted settings', async () => {
  const {store} = await startApp('de');
  await store.dispatch(setLocale('fr'));
  await secureStorage.remove('configs');

  expect((await startApp('es')).language).toBe('fr');
  expect(await stored()).toEqual({locale: 'fr', choice: 'fr'});
});

it('keeps the current language if the system rejects the new one', async () => {
  const {store} = await startApp('nl');
  const refusal = new Error('no such language');
  setSystemLanguage.mockRejectedValueOnce(refusal);
  await expect(store.dispatch(setLocale('it'))).rejects.toHaveProperty('error', refusal);
  expect(getLocale(store.getState())).toBe('nl');
  expect(get('FAQ_URL')).toContain('/nl/');
});

it('applies the second of two quick changes, and settles both promises', async () => {
  const {store} = await startApp('nl');
  const results = await Promise.allSettled([
    store.dispatch(setLocale('fr')),
    store.dispatch(setLocale('it')),
  ]);
  expect(results.map(({status}) => status)).toEqual(['rejected', 'fulfilled']);
  expect(getLocale(store.getState())).toBe('it');
  expect(get('FAQ_URL')).toBe('https://tarvio.example/it/content/aiuto/faq');
});

it.each([
  {phone: 'de'},
  {phone: undefined},
  {phone: 'es', record: 'nl', choice: 'nl'},
  {phone: 'es', record: 'fr', choice: 'nl'},
  {phone: 'es', record: 'nl'},
  {phone: 'es', choice: 'nl'},
])('chooses the language whose texts were fetched early: %j', async (scenario) => {
  if (scenario.record)
    await secureStorage.set('configs', JSON.stringify({locale: scenario.record}));
  if (scenario.choice) await plainStorage.set(INITIAL_OS_LANGUAGE, scenario.choice);
  bestLanguage.mockReturnValue(scenario.phone);
  useLoadedMessages.setState({}, true);
  await fetchMessagesEarly(predictLocale());
  const fetched = Object.keys(useLoadedMessages.getState());

  const {store} = await startApp(scenario.phone);
  expect(fetched).toEqual([getLocale(store.getState())]);
});
