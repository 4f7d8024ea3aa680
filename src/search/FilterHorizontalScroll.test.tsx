import {useState} from 'react';
import {fireEvent, render, screen} from '@testing-library/react-native';
import {Modal} from 'react-native';
import {SafeAreaInsetsContext} from 'react-native-safe-area-context';
import {Provider} from 'react-redux';
import {
  BookingSettingsContextProvider,
  useBookingSettings,
} from '@/bookings/BookingSettingsContext';
import {reducer as auth} from '@/core/auth';
import {LazyComponentsProvider} from '@/core/lazyComponents';
import {createRootReducer, createStore} from '@/core/store/createStore';
import {IntlProvider} from '@/i18n/IntlProvider';
import english from '@/i18n/messages/en';
import {FilterHorizontalScroll} from './FilterHorizontalScroll';
import type {FilterSet} from './filters';
import {handleChangeFilters} from './handleChangeFilters';
import {TravelDataFilterCard} from './TravelDataFilterCard';

beforeEach(() => void jest.useFakeTimers({now: new Date(2027, 5, 8, 12), advanceTimers: true}));
afterEach(() => jest.useRealTimers());

const period = (fromDate: string, toDate: string) => ({
  field: 'filters.price.date',
  value: JSON.stringify({fromDate, toDate}),
});
const bookable = {
  field: 'filters.isBookable',
  value: true,
  label: 'quickfilters.label.bookable',
} as const;

/** The filters and dates that a search would use, with one entry for each change. */
let searches: {filters: FilterSet; dates?: string}[];
let events: [name: string, source?: string][];
const getAppliedDates = () => searches.at(-1)?.dates;

function SearchPage({initial}: {initial: FilterSet}) {
  const [filters, setFilters] = useState(initial);
  const {appliedTravelData, query} = useBookingSettings();
  const search = {
    filters,
    dates: appliedTravelData ? `${query.startDate} ${query.endDate}` : undefined,
  };
  if (JSON.stringify(search) !== JSON.stringify(searches.at(-1))) searches.push(search);
  return (
    <FilterHorizontalScroll
      filters={filters}
      onFilterNavPress={() => events.push(['all filters'])}
      handleAddFilter={(filter) => setFilters(handleChangeFilters(filter, filters))}
      handleSetFilters={setFilters}
    />
  );
}

const open = (initial: FilterSet = []) => {
  searches = [];
  events = [];
  const {store} = createStore({reducer: createRootReducer({auth})});
  jest.spyOn(store, 'dispatch').mockImplementation((action) => {
    const {eventName, params} = action as unknown as {eventName: string; params: {source?: string}};
    events.push(params.source ? [eventName, params.source] : [eventName]);
    return action;
  });
  render(
    <Provider store={store}>
      <SafeAreaInsetsContext value={{top: 0, bottom: 0, left: 0, right: 0}}>
        <IntlProvider locale="en" messages={english}>
          <BookingSettingsContextProvider>
            <LazyComponentsProvider value={{travelDataFilterCard: TravelDataFilterCard}}>
              <SearchPage initial={initial} />
            </LazyComponentsProvider>
          </BookingSettingsContextProvider>
        </IntlProvider>
      </SafeAreaInsetsContext>
    </Provider>,
  );
};

const press = (text: string | RegExp) => fireEvent.press(screen.getByText(text));
const pickDates = (...days: number[]) => {
  press('Jun 8, 2027');
  for (const day of days) {
    fireEvent.press(screen.getByRole('button', {name: new RegExp(`June ${day}, 2027`)}));
  }
  press('Add dates');
};

it('changes the search only once, when the travel data is applied', () => {
  open([bookable, period('2027-07-01', '2027-07-02')]);
  press('Dates and travellers');
  pickDates(18, 21);
  expect(searches).toHaveLength(1);
  events = [];
  press('Apply');
  expect(searches.slice(1)).toEqual([
    {filters: [period('2027-06-18', '2027-06-21'), bookable], dates: '2027-06-18 2027-06-21'},
  ]);
  expect(events).toEqual([['booking_qf_apply'], ['booking_qf_widget_close', 'apply']]);
  screen.getByText('18 jun - 21 jun');
});

it('uses a stay of at least one night', () => {
  open();
  press('Dates and travellers');
  pickDates(18, 18);
  press('Apply');
  expect(getAppliedDates()).toBe('2027-06-18 2027-06-19');
});

it('discards changes that were not applied', () => {
  open();
  press('Dates and travellers');
  pickDates(18, 21);
  fireEvent(screen.UNSAFE_getAllByType(Modal)[0], 'requestClose');
  expect(events.at(-1)).toEqual(['booking_qf_widget_close', 'tap_outside']);
  press('Dates and travellers');
  screen.getByText('Jun 8, 2027');
  expect(searches).toHaveLength(1);
});

it('clears only the dates and the filter for bookable sites', () => {
  const camping = {field: 'filters.poiType', value: 'camping'};
  open([bookable, camping, period('2027-07-01', '2027-07-02')]);
  press('Dates and travellers');
  press('Apply');
  press(/^8 jun/);
  events = [];
  press('Clear');
  expect(searches.at(-1)).toEqual({filters: [camping], dates: undefined});
  expect(events).toEqual([['booking_qf_clear'], ['booking_qf_widget_close', 'clear']]);
  screen.getByText('Dates and travellers');
});

it('closes the card when another filter is pressed, and shows the number of filters', () => {
  open();
  press('Filters');
  expect(events).toEqual([['all filters']]);
  press('Dates and travellers');
  press('Max €15');
  expect(events.at(-1)).toEqual(['booking_qf_widget_close', 'select_other_filter']);
  press('3.5+');
  press('Filters · 2');
  press('Max €15');
  expect(searches.at(-1)?.filters).toMatchObject([{field: 'filters.rating', value: 3.5}]);
});
