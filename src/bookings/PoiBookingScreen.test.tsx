import {fireEvent, screen, waitFor} from '@testing-library/react-native';
import type {RentalUnitResponse} from '@/api/apiV2/types.gen';
import {openApp} from '@/app/testApp';
import {get} from '@/core/configRegistry';
import type {Locale} from '@/core/configs/configsSlice';
import english from '@/i18n/messages/en';
import {inAppBrowser} from '@/platform/browser';
import {PoiBookingScreen} from './PoiBookingScreen';
import {ViewPhotoScreen} from './ViewPhotoScreen';

const UNITS = 'getV1RentalUnitsBySiteCode';
const pitch: RentalUnitResponse = {
  id: '98550-1',
  name: 'Lakeside pitch',
  tagline: null,
  type: 'CAMPER_SPOT',
  listImage: {src: 'https://pictures.example/lake.jpg'},
  bookingsURL: 'https://book.example/1',
  minOccupancy: 1,
  maxOccupancy: 4,
  sizeInSquareMeter: 25,
  petsAllowed: 0,
  cancellationInsuranceAvailable: false,
  contentsInsuranceAvailable: false,
  pricing: {pricePerNight: 24, totalPrice: 72, duration: 3},
};

const open = (fault: object, locale?: Locale) =>
  openApp(
    {
      poiBookingScreen: PoiBookingScreen,
      viewPhotoScreen: ViewPhotoScreen,
      appNavigator: () => null,
    },
    {params: {sitecode: '98550'}, faults: {[UNITS]: fault}, locale},
  );
const press = async (name: string | RegExp, index = -1) =>
  fireEvent.press((await screen.findAllByRole('button', {name})).at(index)!);
/** Presses the stay in the header. An open card covers it with a second one, which comes last. */
const pressStay = async () =>
  fireEvent.press((await screen.findAllByText(/^\d+ \w{3} - /)).at(-1)!);
const namesOf = (events: readonly unknown[][]) => events.map(([name]) => name);

test('opens the booking page of a pitch, with the stay in its URL', async () => {
  const openPage = jest.spyOn(inAppBrowser, 'openInAppBrowser').mockResolvedValue();
  jest.spyOn(inAppBrowser, 'hasInAppBrowser').mockResolvedValue(true);
  const {events} = await open({body: [pitch]});
  await screen.findByText('Total for 3 nights');
  expect(screen.getByText('25m²')).toBeVisible();
  await press(english['rental_item.book_now']);
  const url = /^https:\/\/book\.example\/1\?amountAdults=2&.*&departureDate=\d{4}-\d\d-\d\d$/;
  await waitFor(() => expect(openPage).toHaveBeenCalledWith(expect.stringMatching(url)));
  expect(events().at(-1)).toEqual([
    'booking_pitches_cta_book_now',
    expect.objectContaining({pitch_number: '98550-1', total_price: '€72.00', amount_of_nights: 1}),
  ]);
});

test('opens booking pages of our own website in the WebView, which signs the traveller in', async () => {
  const bookingsURL = `${get('WEBSITE_BASE_URL')}/en/book/98550/98550-1`;
  const {navigation} = await open({body: [{...pitch, bookingsURL}]});
  await press(english['rental_item.book_now']);
  await waitFor(() =>
    expect(navigation.getCurrentRoute()).toMatchObject({
      name: 'appNavigator',
      params: {screen: 'webViewScreen', params: {url: expect.stringContaining(bookingsURL)}},
    }),
  );
});

test('requests the pitches again only when a change of the stay is applied', async () => {
  const {requests, events} = await open({body: [pitch]});
  const getRequestedParties = () =>
    requests(UNITS).map(({url}) => /persons=\d+&pets=\d+/.exec(url)?.[0]);
  const add = async (traveller: 'Adults' | 'Pets', result: RegExp) => {
    await pressStay();
    await press(/adults/);
    await press(`${traveller} + 1`);
    // The first one is in the sheet, the second one in the card below it.
    await press(english['travelParty.apply'], 0);
    await screen.findByRole('button', {name: result});
  };
  await add('Adults', /3.adults/);
  await pressStay();
  await waitFor(() => expect(screen.queryByRole('button', {name: /3.adults/})).toBeNull());
  expect(getRequestedParties()).toEqual(['persons=2&pets=0']);

  await add('Adults', /3.adults/);
  await press(english['poi_booking.apply']);
  await screen.findByText('3');
  await waitFor(() => expect(getRequestedParties().at(-1)).toBe('persons=3&pets=0'));
  expect(namesOf(events()).filter((name) => String(name).includes('settings'))).toEqual([
    'booking_pitches_settings_open',
    'booking_pitches_settings_close',
    'booking_pitches_settings_open',
    'booking_pitches_settings_apply',
  ]);

  await add('Pets', /3.adults.*1.pet/);
  await press(english['poi_booking.apply']);
  await waitFor(() => expect(getRequestedParties().at(-1)).toBe('persons=3&pets=1'));
  expect(getRequestedParties()).toHaveLength(3);
});

test.each([
  ['all pitches are taken', [{...pitch, pricing: null}], english['rental_item.fully_booked']],
  ['a pitch has no booking page', [{...pitch, bookingsURL: null}], '€72.00'],
  ['there are no pitches', [], english['host.page.bookings.notBookable.title']],
])('shows no booking button if %s', async (_, body, text) => {
  await open({body});
  await screen.findByText(text);
  expect(screen.queryByText(english['rental_item.book_now'])).toBeNull();
});

test('loads the pitches when retry is pressed', async () => {
  const {setFault} = await open({status: 500});
  await screen.findByText(english['general.button.retry']);
  setFault(UNITS, {body: [pitch]});
  await press(english['general.button.retry']);
  expect(await screen.findByText('Lakeside pitch')).toBeVisible();
});

test('fetches the pitches again when the traveller returns, and shows the known ones meanwhile', async () => {
  const {setFault, holdBack, requests} = await open({body: [pitch]});
  const bookNow = english['rental_item.book_now'];
  const lookAtPhoto = async () => {
    await press('Lakeside pitch');
    await press(english['general.button.close']);
  };
  await screen.findByText(bookNow);
  setFault(UNITS, {status: 500});
  await lookAtPhoto();
  await waitFor(() => expect(requests(UNITS)).toHaveLength(2));

  const respond = holdBack(UNITS, {body: [{...pitch, pricing: null}]});
  await lookAtPhoto();
  await waitFor(() => expect(requests(UNITS)).toHaveLength(3));
  expect(screen.getByText(bookNow)).toBeVisible();
  respond();
  await screen.findByText(english['rental_item.fully_booked']);
  expect(screen.queryByText(bookNow)).toBeNull();
});

test('formats the stay and the size of a pitch in German', async () => {
  await open({body: [pitch]}, 'de');
  await screen.findByText(/^\d+\. \S+ – \d+\. \S+$/);
  expect(screen.getByText('25\u00a0m²')).toBeVisible();
});

test('logs another page view when a photo is closed', async () => {
  const {events, navigation} = await open({body: [pitch]});
  await press('Lakeside pitch');
  await waitFor(() => expect(navigation.getCurrentRoute()?.name).toBe('viewPhotoScreen'));
  await press(english['general.button.close']);
  await waitFor(() =>
    expect(namesOf(events())).toEqual([
      'booking_pitches_pageview',
      'booking_pitches_show_photo',
      'booking_pitches_pageview',
    ]),
  );
});
