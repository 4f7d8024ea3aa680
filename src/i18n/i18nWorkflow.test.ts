import {get} from '@/core/configRegistry';
import {getLocale, initialize as loadConfigs, reducer} from '@/core/configs/configsSlice';
import {configsWorkflow} from '@/core/configs/configsWorkflow';
import {createRootReducer, createRootWorkflow, createStore} from '@/core/store/createStore';
import {device} from '@/platform/device';
import {plain, secret} from '@/platform/settings';
import {fetchMessagesEarly, foreseeLocale} from './fetchMessagesEarly';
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
  locale: JSON.parse(String(await secret.get('configs')))?.locale,
  choice: await plain.get(INITIAL_OS_LANGUAGE),
});

beforeEach(async () => {
  jest.spyOn(console, 'error').mockImplementation();
  await plain.remove(INITIAL_OS_LANGUAGE);
  await secret.remove('configs');
});

it('takes the language of the phone at the first start, and never again', async () => {
  expect((await startApp('de')).language).toBe('de');
  expect(await stored()).toEqual({locale: 'de', choice: 'de'});
  expect(get('FAQ_URL')).toBe('https://tarvio.example/de/content/hilfe');

  expect((await startApp('es')).language).toBe('de');
});

it('writes the record without a matching language too, and asks the phone again next time', async () => {
  const {store, language} = await startApp(undefined);
  expect([language, getLocale(store.getState())]).toEqual(['failed', 'en']);
  expect(await stored()).toEqual({locale: 'en', choice: null});

  expect((await startApp('nl')).language).toBe('nl');
});

it('keeps what the traveller chose on a phone without a matching language', async () => {
  const {store} = await startApp(undefined);
  await store.dispatch(setLocale('fr'));
  expect(await stored()).toEqual({locale: 'fr', choice: 'fr'});

  expect((await startApp('it')).language).toBe('fr');
  expect(get('PRIVACY_POLICY_URL')).toBe('https://tarvio.example/fr/content/privacy-statement');
});

it('changes nothing when the system refuses the language', async () => {
  const {store} = await startApp('nl');
  const refusal = new Error('no such language');
  setSystemLanguage.mockRejectedValueOnce(refusal);
  await expect(store.dispatch(setLocale('it'))).rejects.toHaveProperty('error', refusal);
  expect(getLocale(store.getState())).toBe('nl');
  expect(get('FAQ_URL')).toContain('/nl/');
});

it('leaves the later of two quick changes in force, and answers both', async () => {
  const {store} = await startApp('nl');
  const answers = await Promise.allSettled([
    store.dispatch(setLocale('fr')),
    store.dispatch(setLocale('it')),
  ]);
  expect(answers.map(({status}) => status)).toEqual(['rejected', 'fulfilled']);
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
])('settles on the language whose texts were fetched early: %j', async (kept) => {
  if (kept.record) await secret.set('configs', JSON.stringify({locale: kept.record}));
  if (kept.choice) await plain.set(INITIAL_OS_LANGUAGE, kept.choice);
  bestLanguage.mockReturnValue(kept.phone);
  useLoadedMessages.setState({}, true);
  await fetchMessagesEarly(foreseeLocale());
  const fetched = Object.keys(useLoadedMessages.getState());

  const {store} = await startApp(kept.phone);
  expect(fetched).toEqual([getLocale(store.getState())]);
});
