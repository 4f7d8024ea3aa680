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
const disconnected: Conditions = {isConnected: false};
const serviceFails: Conditions = {faults: {getSearchSuggestions: {status: 500}}};

beforeEach(() => {
  for (const level of ['warn', 'error'] as const) jest.spyOn(console, level).mockImplementation();
});
afterEach(() => jest.restoreAllMocks());

it.each<[string, Conditions, string, {hasCountry?: boolean; index?: 'tripStart'}?]>([
  ['the service finds nothing', {}, NOTHING],
  ['the service fails', serviceFails, english['error.general']],
  ['the connection is lost', disconnected, english['error.connection.countries']],
  [
    'the connection is lost, and no country is downloaded',
    disconnected,
    english['error.connection'],
    {hasCountry: false},
  ],
  [
    'the connection is lost while a trip is planned',
    disconnected,
    english['error.connection'],
    {index: 'tripStart'},
  ],
  ['the place is not in a downloaded country', {mode: 'OFFLINE'}, `${NOTHING}\n${ON_PHONE}`],
  [
    'the app is in offline mode, but the phone is connected',
    {mode: 'OFFLINE', isConnected: true},
    `${english['error.offlineMode']}\n${ON_PHONE}`,
  ],
])(
  'explains why there are no suggestions: %s',
  async (_, conditions, text, {hasCountry = true, index} = {}) => {
    const params = {source: 'map', searchValue: 'Nowhereville', index} as const;
    const {store} = await openApp({searchScreen: SearchScreen}, {...conditions, params});
    await deleteAllPackages();
    if (hasCountry) await insertPackage(country);
    await store.dispatch(initialize());
    expect(await screen.findByText(text)).toBeVisible();
  },
);
