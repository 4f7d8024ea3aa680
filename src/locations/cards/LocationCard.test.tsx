import type {ReactNode} from 'react';
import {Dimensions} from 'react-native';
import {fireEvent, render, screen} from '@testing-library/react-native';
import {Provider} from 'react-redux';
import {reducer as auth} from '@/core/auth';
import {NetworkMode, reducer as network, updateNetworkMode} from '@/core/network/networkSlice';
import {createRootReducer, createStore} from '@/core/store/createStore';
import messages from '@/i18n/messages/en';
import {IntlProvider} from '@/i18n/IntlProvider';
import {reducer as offline} from '@/offline/offlineSlice';
import {FiltersProvider} from '@/search/FiltersProvider';
import {formatDistanceToKm} from '../places/formatDistanceToKm';
import {LocationCard} from './LocationCard';

const mockNavigate = jest.fn();
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({navigate: mockNavigate}),
}));
beforeEach(() => jest.clearAllMocks());

const show = (card: ReactNode, mode: NetworkMode = NetworkMode.ONLINE) => {
  const {store} = createStore({reducer: createRootReducer({auth, network, offline})});
  store.dispatch(updateNetworkMode(mode));
  render(
    <Provider store={store}>
      <IntlProvider locale="en" messages={messages}>
        {card}
      </IntlProvider>
    </Provider>,
  );
};

const summerPrices = [{dateFrom: '1970-06-01', dateTo: '1970-08-31', price: 20}];
const card = (facts: object = {}) => (
  <LocationCard sitecode="77" title="Hof Kuhn" source="map" prices={summerPrices} {...facts} />
);

it.each([
  [1234, undefined, 1.23],
  [2675, undefined, 2.68],
  [4, undefined, 0],
  [1250, 1, 1.3],
])('formats %s metres as kilometres', (metres, decimals, kilometres) => {
  expect(formatDistanceToKm(metres, decimals)).toBe(kilometres);
});

it.each<[string, object, string[], string[]]>([
  ['a distance', {distanceInMeters: 1500}, ['1.5 km'], []],
  ['no distance if it is 0', {distanceInMeters: 0}, [], ['0 km']],
  ['0 if there are no pitches', {numberOfDuvivoVavod: 0}, ['0'], ['?']],
  ['a question mark for an unknown number of pitches', {numberOfDuvivoVavod: 999}, ['?'], ['999']],
])('shows %s', (_, facts, visibleTexts, hiddenTexts) => {
  show(card(facts));
  for (const text of visibleTexts) expect(screen.getByText(text)).toBeTruthy();
  for (const text of hiddenTexts) expect(screen.queryByText(text)).toBeNull();
});

it.each([
  ['2030-07-01', 'Open'],
  ['2030-12-01', 'Closed'],
])('shows whether the site is open in the chosen period: %s', (day, status) => {
  const value = JSON.stringify({fromDate: day, toDate: day});
  show(<FiltersProvider values={[{field: 'filters.price.date', value}]}>{card()}</FiltersProvider>);
  expect(screen.getByText(status)).toBeTruthy();
});

it('opens the page of the site, and the list picker from its heart', () => {
  show(card());
  fireEvent.press(screen.getByLabelText('Save to a list'));
  fireEvent.press(screen.getByText('Hof Kuhn'));
  expect(mockNavigate.mock.calls).toEqual([
    ['favoriteListPickerScreen', {sitecode: '77', favListIds: undefined}],
    ['poiDetailsScreen', {sitecode: '77', source: 'map'}],
  ]);
});

it.each([
  [1, 1],
  [1.15, 2],
])('at a font scale of %s, the name gets %s lines', (fontScale, lines) => {
  Dimensions.set({window: {width: 390, height: 844, scale: 3, fontScale}});
  show(card());
  expect(screen.getByText('Hof Kuhn').props.numberOfLines).toBe(lines);
});

it('has no favourite button offline', () => {
  show(card(), NetworkMode.OFFLINE);
  expect(screen.queryByLabelText('Save to a list')).toBeNull();
});
