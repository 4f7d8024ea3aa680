import type {ReactNode} from 'react';
import {fireEvent, render, screen, waitFor} from '@testing-library/react-native';
import {Provider} from 'react-redux';
import {SWRConfig} from 'swr';
import {getSearchResultsPreview} from '@/api/search';
import {reducer as auth} from '@/core/auth';
import {NetworkMode, reducer as network, updateNetworkMode} from '@/core/network/networkSlice';
import {createRootReducer, createStore} from '@/core/store/createStore';
import messages from '@/i18n/messages/en';
import {IntlProvider} from '@/i18n/IntlProvider';
import {LocationCardPreview} from '@/map/LocationCardPreview';
import {FiltersProvider} from '@/search/FiltersProvider';
import {formatDistanceToKm} from './formatDistanceToKm';
import {LocationCard} from './LocationCard';

jest.mock('@/api/search', () => ({getSearchResultsPreview: jest.fn()}));
const mockNavigate = jest.fn();
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({navigate: mockNavigate}),
}));
beforeEach(() => jest.clearAllMocks());

const show = (card: ReactNode, mode: NetworkMode = NetworkMode.ONLINE) => {
  const {store} = createStore({reducer: createRootReducer({auth, network})});
  store.dispatch(updateNetworkMode(mode));
  const around = (content: ReactNode) => (
    <Provider store={store}>
      <SWRConfig
        value={{
          provider: () => new Map(),
          loadingTimeout: 0,
          errorRetryCount: 0,
          dedupingInterval: 0,
        }}
      >
        <IntlProvider locale="en" messages={messages}>
          {content}
        </IntlProvider>
      </SWRConfig>
    </Provider>
  );
  const {rerender} = render(around(card));
  return (next: ReactNode) => rerender(around(next));
};

const inSummer = [{dateFrom: '1970-06-01', dateTo: '1970-08-31', price: 20}];
const card = (facts: object = {}) => (
  <LocationCard sitecode="77" title="Hof Kuhn" source="map" prices={inSummer} {...facts} />
);

it.each([
  [1234, undefined, 1.23],
  [2675, undefined, 2.68],
  [4, undefined, 0],
  [1250, 1, 1.3],
])('%s metres', (metres, decimals, kilometres) => {
  expect(formatDistanceToKm(metres, decimals)).toBe(kilometres);
});

it.each<[string, object, string[], string[]]>([
  ['a distance', {distanceInMeters: 1500}, ['1.5 km'], []],
  ['none', {distanceInMeters: 0}, [], ['0 km']],
  ['no room', {numberOfDuvivoVavod: 0}, ['0'], ['?']],
  ['unknown room', {numberOfDuvivoVavod: 999}, ['?'], ['999']],
])('shows %s', (_, facts, seen, unseen) => {
  show(card(facts));
  for (const text of seen) expect(screen.getByText(text)).toBeTruthy();
  for (const text of unseen) expect(screen.queryByText(text)).toBeNull();
});

it.each([
  ['2030-07-01', 'Open'],
  ['2030-12-01', 'Closed'],
])('says whether the site is open in the chosen period: %s', (day, status) => {
  const value = JSON.stringify({fromDate: day, toDate: day});
  show(<FiltersProvider values={[{field: 'filters.price.date', value}]}>{card()}</FiltersProvider>);
  expect(screen.getByText(status)).toBeTruthy();
});

it('leads to the page of the site, its heart to the lists', () => {
  show(card());
  fireEvent.press(screen.getByLabelText('Save to a list'));
  fireEvent.press(screen.getByText('Hof Kuhn'));
  expect(mockNavigate.mock.calls).toEqual([
    ['favoriteListPickerScreen', {sitecode: '77', favListIds: undefined}],
    ['poiDetailsScreen', {sitecode: '77', source: 'map'}],
  ]);
});

it('has no heart offline', () => {
  show(card(), NetworkMode.OFFLINE);
  expect(screen.queryByLabelText('Save to a list')).toBeNull();
});

it('follows what is selected on the map', async () => {
  const found = {id: 'poi-1', sitecode: 1, title: 'Hof Kuhn', filters: {prices: []}};
  jest.mocked(getSearchResultsPreview).mockResolvedValueOnce({data: found} as never);
  const preview = (props: object) => (
    <LocationCardPreview source="map" closePreview={() => {}} {...props} />
  );
  const change = show(preview({poiId: 'poi-1'}));
  await waitFor(() => expect(screen.getByText('Hof Kuhn')).toBeTruthy());

  jest.mocked(getSearchResultsPreview).mockResolvedValueOnce({error: {}} as never);
  change(preview({poiId: 'poi-2'}));
  expect(screen.queryByText('Hof Kuhn')).toBeNull();
  await waitFor(() => expect(screen.getByText(messages['error.general'])).toBeTruthy());

  change(preview({placeInfo: {name: 'Lindau', countryCode: 'DE'}}));
  expect(screen.getByText('Lindau, Germany')).toBeTruthy();
  change(preview({placeInfo: {type: 'city'}}));
  expect(screen.queryByLabelText('Close')).toBeNull();
});
