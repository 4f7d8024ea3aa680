import {act, fireEvent, screen, waitFor} from '@testing-library/react-native';
import {openApp} from '@/app/testApp';
import {updateUser} from '@/core/auth';
import {updateConfigs} from '@/core/configs/configsSlice';
import english from '@/i18n/messages/en';
import {fetchBookings, getBookings} from './bookings';
import {BookingsScreen} from './BookingsScreen';

const BOOKINGS = 'getV1Bookings';
const anna = 'a1b50a5c-0a51-4c6e-9d3b-6f0c6a3e1001';
const open = (options = {}) => openApp({bookingsScreen: BookingsScreen}, options);

const booking = {
  id: 'TR-1',
  status: 'CONFIRMED',
  rentalUnitName: 'Lakeside pitch',
  arrivalDate: '2027-07-01',
  departureDate: '2027-07-04',
  formattedPrice: '€72.00',
};

test('shows the dates of a booking without converting the time zone', async () => {
  await open({faults: {[BOOKINGS]: {body: [booking]}}});
  await screen.findByText('July 1, 2027');
  expect(screen.getByText('July 4, 2027')).toBeVisible();
  expect(screen.getByText('CONFIRMED')).toBeVisible();
});

test.each([
  ['there are no bookings', {body: []}, 'booking.my.overview.noBookings.headerText'],
  ['the request fails', {status: 500}, 'booking.my.overview.error.headerText'],
] as const)('shows a message if %s, after only one request', async (_, fault, text) => {
  jest.spyOn(console, 'error').mockImplementation();
  const {requests} = await open({faults: {[BOOKINGS]: fault}});
  await screen.findByText(english[text]);
  expect(requests(BOOKINGS)).toHaveLength(1);
});

test('loads the bookings when retry is pressed', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const {setFault} = await open({faults: {[BOOKINGS]: {status: 500}}});
  const retry = await screen.findByText(english['general.button.retry']);
  setFault(BOOKINGS, {body: [booking]});
  fireEvent.press(retry);
  expect(await screen.findByText('CONFIRMED')).toBeVisible();
});

test('shows the known bookings when it is opened again, until a response has newer ones', async () => {
  const logError = jest.spyOn(console, 'error').mockImplementation();
  const {navigation, setFault, holdBack} = await openApp(
    {helpScreen: () => null, bookingsScreen: BookingsScreen},
    {faults: {[BOOKINGS]: {body: [booking]}}},
  );
  const openBookings = () => act(() => navigation.navigate('bookingsScreen'));
  const openAgain = () => {
    act(() => navigation.goBack());
    expect(screen.queryByText('CONFIRMED')).toBeNull();
    openBookings();
  };
  openBookings();
  await screen.findByText('CONFIRMED');

  setFault(BOOKINGS, {status: 500});
  openAgain();
  await waitFor(() => expect(logError).toHaveBeenCalled());
  expect(screen.getByText('CONFIRMED')).toBeVisible();

  const respond = holdBack(BOOKINGS, {body: [{...booking, status: 'CANCELLED'}]});
  openAgain();
  expect(screen.getByText('CONFIRMED')).toBeVisible();
  respond();
  await screen.findByText('CANCELLED');
});

test('loads the bookings again in another language', async () => {
  const {store, requests} = await open({as: 'ben'});
  await screen.findByText(/XL motorhome pitch/);
  await store.dispatch(updateConfigs({locale: 'de'}));
  await screen.findByText(/Wohnmobilstellplatz XL/);
  expect(requests(BOOKINGS)).toHaveLength(2);
});

test('ignores the response to a request of the previous user', async () => {
  const {store} = await openApp({helpScreen: () => null});
  const request = store.dispatch(fetchBookings(anna));
  store.dispatch(updateUser({uid: 'ben', isAnonymous: false, email: null, displayName: null}));
  await expect(request).rejects.toMatchObject({userId: anna});
  expect(getBookings(store.getState())).toEqual([]);
});
