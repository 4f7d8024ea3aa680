import {createRef, type ReactElement, type Ref} from 'react';
import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {Modal} from 'react-native';
import {NavigationRouteContext} from '@react-navigation/native';
import {SafeAreaInsetsContext} from 'react-native-safe-area-context';
import {Provider} from 'react-redux';
import {reducer as auth} from '@/core/auth';
import {createRootReducer, createStore} from '@/core/store/createStore';
import {IntlProvider} from '@/i18n/IntlProvider';
import english from '@/i18n/messages/en';
import type {BottomSheetHandle} from '@/ui/overlays/BottomSheet';
import {CalendarBottomSheet} from './CalendarBottomSheet';
import {TravelPartyBottomSheet} from './TravelPartyBottomSheet';

const june = (day: number) => new Date(2027, 5, day);

beforeEach(() => void jest.useFakeTimers({now: june(8), advanceTimers: true}));
afterEach(() => jest.useRealTimers());

/** Analytics events and callback calls, in order. */
let calls: unknown[][];
const recordCall =
  (name: string) =>
  (...values: unknown[]) =>
    void calls.push([name, ...values]);

const open = (sheet: (ref: Ref<BottomSheetHandle>) => ReactElement, route = 'poiDetailsScreen') => {
  calls = [];
  const {store} = createStore({reducer: createRootReducer({auth})});
  jest.spyOn(store, 'dispatch').mockImplementation((action) => {
    const {eventName, params} = action as unknown as {eventName: string; params: object};
    calls.push([eventName, params]);
    return action;
  });
  const handle = createRef<BottomSheetHandle>();
  render(
    <Provider store={store}>
      <SafeAreaInsetsContext value={{top: 0, bottom: 0, left: 0, right: 0}}>
        <NavigationRouteContext value={{key: '', name: route, params: {sitecode: '7'}}}>
          <IntlProvider locale="en" messages={english}>
            {sheet(handle)}
          </IntlProvider>
        </NavigationRouteContext>
      </SafeAreaInsetsContext>
    </Provider>,
  );
  const present = () => act(() => handle.current?.present());
  present();
  return present;
};
const openCalendar = (route?: string, analyticsContext?: 'quickFilters') =>
  open(
    (ref) => (
      <CalendarBottomSheet
        ref={ref}
        startDate={june(10)}
        endDate={june(12)}
        onStartDateChange={recordCall('start')}
        onEndDateChange={recordCall('end')}
        analyticsContext={analyticsContext}
      />
    ),
    route,
  );

const press = (name: RegExp | string) => fireEvent.press(screen.getByRole('button', {name}));
const goBack = () => fireEvent(screen.UNSAFE_getByType(Modal), 'requestClose');
const day = (number: number) => new RegExp(`June ${number}, 2027`);
const getSelectedDays = () =>
  screen
    .getAllByRole('button', {selected: true})
    .map(({props}) => Number(/June (\d+)/.exec(props.accessibilityLabel)?.[1]));

const place = {sitecode: '7', userStatus: 'Anonymous'};

it('passes the picked dates to the callbacks, and logs no close event', () => {
  openCalendar();
  press(day(14));
  expect(getSelectedDays()).toEqual([14]);
  screen.getByText('Select departure date');
  press(day(16));
  expect(getSelectedDays()).toEqual([14, 15, 16]);
  press('Add dates');
  expect(calls).toEqual([
    [
      'booking_dp_calender_apply_dates',
      {...place, startDate: '2027-06-14', endDate: '2027-06-16', amount_of_nights: 2},
    ],
    ['start', june(14)],
    ['end', june(16)],
  ]);
});

it('moves the arrival if the picked departure is earlier', () => {
  openCalendar();
  press(day(11));
  press(day(9));
  expect(getSelectedDays()).toEqual([9, 10, 11, 12]);
  screen.getByText('Select arrival date');
});

it('ignores days before today', () => {
  openCalendar();
  press(day(7));
  expect(getSelectedDays()).toEqual([10, 11, 12]);
  press(day(8));
  expect(getSelectedDays()).toEqual([8, 9, 10, 11, 12]);
});

it.each([
  ['close_button', () => fireEvent.press(screen.getAllByRole('button', {name: 'Close'}).at(-1)!)],
  ['swipe_down', goBack],
])('discards dates that were not applied, and logs one close event: %s', (source, close) => {
  const present = openCalendar();
  press(day(20));
  close();
  expect(calls).toEqual([['booking_dp_calender_close', {...place, source}]]);
  present();
  expect(getSelectedDays()).toEqual([10, 11, 12]);
});

it.each<[string, 'quickFilters' | undefined, string[]]>([
  ['poiBookingScreen', undefined, ['booking_pitches_calender_close']],
  ['poiBookingScreen', 'quickFilters', ['booking_qf_calender_close']],
  ['rootSearchPage', undefined, []],
])(
  'logs the events of the screen that contains the sheet: %s, %s',
  (route, analyticsContext, events) => {
    openCalendar(route, analyticsContext);
    goBack();
    expect(calls.map(([name]) => name)).toEqual(events);
  },
);

it('counts travellers, at least one of them an adult', () => {
  open((ref) => (
    <TravelPartyBottomSheet
      ref={ref}
      adults={2}
      childrenCount={0}
      pets={0}
      onAdultsChange={recordCall('adults')}
      onChildrenChange={recordCall('children')}
      onPetsChange={recordCall('pets')}
    />
  ));
  // Both presses happen before the sheet re-renders.
  act(() => {
    press('Adults − 1');
    press('Adults − 1');
  });
  press('Children − 1');
  press('Pets + 1');
  press('Apply');
  expect(calls).toEqual([
    ['booking_dp_travelparty_apply', {...place, adults: 1, children: 0, pets: 1}],
    ['adults', 1],
    ['children', 0],
    ['pets', 1],
  ]);
});
