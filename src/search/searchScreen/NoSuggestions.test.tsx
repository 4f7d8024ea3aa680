import {screen} from '@testing-library/react-native';
import {openApp} from '@/app/testApp';
import english from '@/i18n/messages/en';
import {initialize} from '@/offline/offlineSlice';
import {deleteAllPackages, insertPackage} from '@/offline/packages';
import {testCountry} from '@/offline/testCountry';
import {SearchScreen} from '../SearchScreen';

type Conditions = Omit<NonNullable<Parameters<typeof openApp<'searchScreen'>>[1]>, 'params'>;

/** Not one of the service's own ids, so it never clashes with them. */
const country = {...testCountry, id: 700};
const NOTHING = 'No results for “Nowhereville”';
const ON_PHONE = 'On your phone: Luxembourg';
const cutOff: Conditions = {isConnected: false};
const refused: Conditions = {faults: {getSearchSuggestions: {status: 500}}};

beforeEach(() => {
  for (const level of ['warn', 'error'] as const) jest.spyOn(console, level).mockImplementation();
});
afterEach(() => jest.restoreAllMocks());

it.each<[string, Conditions, string, {hasCountry?: boolean; index?: 'tripStart'}?]>([
  ['the service knows none', {}, NOTHING],
  ['the service fails', refused, english['error.general']],
  ['the connection broke', cutOff, english['error.connection.countries']],
  ['the phone has no country', cutOff, english['error.connection'], {hasCountry: false}],
  ['a trip needs the network', cutOff, english['error.connection'], {index: 'tripStart'}],
  ['it lies in another country', {mode: 'OFFLINE'}, `${NOTHING}\n${ON_PHONE}`],
  [
    'the traveller forgot to go online',
    {mode: 'OFFLINE', isConnected: true},
    `${english['error.offlineMode']}\n${ON_PHONE}`,
  ],
])(
  'says why it finds no place: %s',
  async (_, conditions, text, {hasCountry = true, index} = {}) => {
    const params = {source: 'map', searchValue: 'Nowhereville', index} as const;
    const {store} = await openApp({searchScreen: SearchScreen}, {...conditions, params});
    await deleteAllPackages();
    if (hasCountry) await insertPackage(country);
    await store.dispatch(initialize());
    expect(await screen.findByText(text)).toBeVisible();
  },
);
