import {Text} from 'react-native';
import {createNavigationContainerRef, NavigationContainer} from '@react-navigation/native';
import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {Provider} from 'react-redux';
import {
  BookingSettingsContextProvider,
  useBookingSettings,
} from '@/bookings/BookingSettingsContext';
import type {Routes} from '@/core/navigation/routes';
import {Stack} from '@/core/navigation/Stack';
import {reducer as network} from '@/core/network/networkSlice';
import {removeItem, SAVED_FILTERS_KEY} from '@/core/storage';
import {createRootReducer, createStore} from '@/core/store/createStore';
import {IntlProvider} from '@/i18n/IntlProvider';
import english from '@/i18n/messages/en';
import {alert} from '@/platform/dialogs';
import type {FilterSet} from '../filters';
import {GLOBAL_FILTER, reducer as filters, Selectors} from '../filtersSlice';
import {FilterStackNavigator} from '../FilterStackNavigator';
import type {SearchResultsListArgs} from '../results/useSearchResultsList';
import type {FilterScreenParams} from './filterScreenParams';

// Finds one site less for each filter.
jest.mock('../results/useSearchResultsList', () => ({
  useSearchResultsList: ({filters, limit}: SearchResultsListArgs) => ({
    results: {items: [], total: {value: 1000 - filters!.length, relation: 'gte'}},
    isLoading: limit !== 0,
  }),
}));
jest.mock('@/core/remoteFlags', () => ({useShowMicroCampings: () => false}));

beforeEach(async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  jest.clearAllMocks();
  await removeItem(SAVED_FILTERS_KEY);
});
afterEach(() => jest.restoreAllMocks());

const camping = expect.objectContaining({field: 'filters.poiType', value: 'camping'});
const water = expect.objectContaining({property: 'amenity.water', value: true});

test('passes the chosen filters to the previous screen, and returns to it', async () => {
  const {onSettingFilters} = await open({filters: [{field: 'filters.numberOfReviews', value: 25}]});
  await press('Campsite');
  await press('25');
  await check('Water');
  expect(onSettingFilters).not.toHaveBeenCalled();
  await press('Show locations (998+)');
  expect(onSettingFilters.mock.calls).toEqual([[[camping, water]]]);
  expect(screen.getByText('Opener')).toBeVisible();
});

test('applies all presses before the next render, and closes only the filter screen', async () => {
  const {onSettingFilters} = await open({});
  const apply = screen.getByText('Show locations (1000+)');
  await act(async () => {
    fireEvent.press(screen.getByText('Campsite'));
    fireEvent.press(screen.getByRole('checkbox', {name: 'Water'}));
    fireEvent.press(apply);
    fireEvent.press(apply);
  });
  expect(onSettingFilters).toHaveBeenLastCalledWith([camping, water]);
  expect(screen.getByText('Opener')).toBeVisible();
});

test('clears the filters of the previous screen immediately, and restores the initial filters', async () => {
  const initialFilters = [{field: 'filters.poiType', value: 'camping'}];
  const {booking, onSettingFilters} = await open({initialFilters});
  await press('25');
  await toggleSwitch('Open on these dates');
  await press('Clear filters');
  expect(booking()).toMatchObject({appliedTravelData: false});
  expect(onSettingFilters.mock.calls).toEqual([[[]]]);
  expect(screen.getByRole('button', {name: 'Campsite', selected: true})).toBeVisible();
  expect(screen.getByRole('button', {name: '25', selected: false})).toBeVisible();
});

test('uses the chosen period also as the dates for bookings', async () => {
  const {booking, onSettingFilters} = await open({});
  await toggleSwitch('Open on these dates');
  expect(booking()).toMatchObject({appliedTravelData: true});
  await press('Show locations (999+)');
  const [[[period]]] = onSettingFilters.mock.calls;
  const {startDate: fromDate, endDate: toDate} = booking().query;
  expect(JSON.parse(period.value as string)).toEqual({fromDate, toDate});
});

test('shows applied travel data in the controls, but does not add it to the filters', async () => {
  const {booking, onSettingFilters} = await open({});
  act(() => {
    booking().setPets(2);
    booking().setAppliedTravelData(true);
  });
  const [dogsAllowed] = screen.getAllByRole('button', {name: 'Yes'});
  expect(dogsAllowed).toBeSelected();
  expect(screen.getByLabelText('Open on these dates')).toHaveProp('on', true);
  await press('Show locations (1000+)');
  expect(onSettingFilters).toHaveBeenCalledWith([]);
});

test('restores a saved filter set with its period, until the set is deleted', async () => {
  const {booking, onSettingFilters} = await open({});
  await toggleSwitch('Open on these dates');
  const {startDate, endDate} = booking().query;
  await check('Water');
  await press('Save filter');
  act(() => booking().setEndDate(new Date(2040, 6, 1)));
  await press('Saved filters');
  await press(screen.getByText(/^Open from.*\(\+1\)$/));
  await press('Apply');
  expect(booking()).toMatchObject({appliedTravelData: true, query: {startDate, endDate}});
  expect(screen.getByLabelText('Open on these dates')).toHaveProp('on', true);
  expect(screen.getByRole('checkbox', {name: 'Water'})).toBeChecked();
  expect(onSettingFilters).not.toHaveBeenCalled();

  await press('Saved filters');
  await press(screen.getByText(/^Open from.*\(\+1\)$/));
  await press('Delete');
  const [, confirm] = jest.mocked(alert).mock.lastCall![2]!;
  await act(async () => confirm.onPress!());
  expect(screen.queryByText(/\(\+1\)$/)).toBeNull();
  expect(screen.getByRole('button', {name: 'Apply'})).toBeDisabled();
  await press(screen.getByLabelText('Close'));
  expect(screen.getByText('Opener')).toBeVisible();
  expect(onSettingFilters).not.toHaveBeenCalled();
});

test('does not use a past period as the dates for bookings', async () => {
  const lastYear = {
    field: 'filters.price.date',
    value: '{"fromDate":"2025-07-01","toDate":"2025-07-03"}',
  };
  const {booking, onSettingFilters} = await open({filters: [lastYear]});
  const tonight = booking().query;
  await press('Save filter');
  await press('Saved filters');
  await press(screen.getByText(/^Open from/));
  await press('Apply');
  expect(booking()).toMatchObject({appliedTravelData: false, query: tonight});
  await press('Show locations (999+)');
  expect(onSettingFilters).toHaveBeenCalledWith([lastYear]);
});

test('filters the search tab if the screen has no parameters, as after a reload', async () => {
  const {searchTabFilters} = await open(undefined);
  await press('25');
  await press('Clear filters');
  await press('Campsite');
  await press('Show locations (999+)');
  expect(screen.getByText('Opener')).toBeVisible();
  expect(searchTabFilters()).toEqual([camping]);
});

async function open(given: FilterScreenParams | undefined) {
  const onSettingFilters = jest.fn<void, [FilterSet]>();
  let booking!: ReturnType<typeof useBookingSettings>;
  const Below = () => null;
  const Opener = () => <Text>Opener</Text>;
  const Watcher = () => {
    booking = useBookingSettings();
    return null;
  };
  const navigation = createNavigationContainerRef<Routes>();
  const {store} = createStore({reducer: createRootReducer({network, filters})});
  render(
    <Provider store={store}>
      <IntlProvider locale="en" messages={english}>
        <BookingSettingsContextProvider>
          <Watcher />
          <NavigationContainer ref={navigation}>
            <Stack.Navigator>
              <Stack.Screen name="appNavigator" component={Below} />
              <Stack.Screen name="tabbarNavigator" component={Opener} />
              <Stack.Screen
                name="filtersNavigator"
                component={FilterStackNavigator}
                options={{headerShown: false}}
              />
            </Stack.Navigator>
          </NavigationContainer>
        </BookingSettingsContextProvider>
      </IntlProvider>
    </Provider>,
  );
  await act(async () => navigation.navigate('tabbarNavigator', undefined));
  await act(async () =>
    navigation.navigate('filtersNavigator', {
      screen: 'filterScreen',
      params: given && {...given, onSettingFilters},
    }),
  );
  return {
    onSettingFilters,
    booking: () => booking,
    searchTabFilters: () => Selectors.getScreenFilters(store.getState(), {key: GLOBAL_FILTER}),
  };
}

type Element = ReturnType<typeof screen.getByText>;
const press = (target: string | Element) =>
  act(async () => fireEvent.press(typeof target === 'string' ? screen.getByText(target) : target));
const check = (name: string) => press(screen.getByRole('checkbox', {name}));
const toggleSwitch = (label: string) =>
  act(async () => fireEvent(screen.getByLabelText(label), 'valueChange', true));
