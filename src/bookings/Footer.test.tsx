import {fireEvent, screen, waitFor} from '@testing-library/react-native';
import {landmarks} from '../../backend/world/landmarks';
import {openApp} from '@/app/testApp';
import {updateNetworkMode} from '@/core/network/networkSlice';
import {sitePageWith} from '@/locations/testSitePage';
import {inAppBrowser} from '@/platform/browser';
import {Footer} from './Footer';

const host = {onScroll: jest.fn(), handleBooking: jest.fn(), onOpenCalendar: jest.fn()};
beforeEach(() => Object.values(host).forEach((call) => call.mockClear()));

const open = (site: keyof typeof landmarks, options = {}) =>
  openApp(
    {poiDetailsScreen: sitePageWith(() => <Footer {...host} />), appNavigator: () => null},
    {params: {sitecode: `${landmarks[site]}`}, ...options},
  );

const unit = (pricePerNight?: number) => ({name: 'Spot', pricePerNight});
const stay = (rentalUnitLowestPrice: number | null, ...rentalUnits: object[]) => ({
  faults: {getV1LocationsPrices: {body: {prices: [], rentalUnitLowestPrice, rentalUnits}}},
});
const full = 'Nothing is free for these dates or this many travellers.|Change dates';

it.each<[string, Parameters<typeof open>, said: string]>([
  [
    'pitches for these dates',
    ['bookableWithUnits', stay(19, unit(24), unit(), unit(19))],
    '2 spots from|€19.00 / night|Book now',
  ],
  ['none for these dates', ['bookableWithUnits', stay(null, unit())], full],
  [
    'pitches whose prices did not come',
    ['bookableWithUnits', {faults: {getV1LocationsPrices: {status: 500}}}],
    'Book now',
  ],
  ['the cheapest season', ['fourSeasons'], 'From|€24.50 / night|Show prices'],
  ['another currency', ['pounds'], 'From|€5 - €10 / night|£8.00|Show prices'],
  ['seasons without a price', ['priceUnknown'], 'Show prices'],
  ['nothing to pay', ['free'], '€0.00 / night'],
  ['on request', ['bookableOnRequest'], 'From|€28.00 / night|Request to book'],
  ['at a partner', ['bookableAtCampspace'], 'From|€33.00 / night|Book online'],
])('says what a night costs, and how to book it: %s', async (_, site, said) => {
  await open(...site);
  await waitFor(() => expect(readTexts(screen.toJSON()).join('|')).toBe(said));
});

it.each<[string, Parameters<typeof open>, asked: keyof typeof host, told: string[]]>([
  ['Show prices', ['priceUnknown'], 'onScroll', []],
  [
    'Book now',
    ['bookableWithUnits', stay(19, unit(19))],
    'handleBooking',
    ['booking_dp_cta_select_pitch'],
  ],
  [
    'Change dates',
    ['bookableWithUnits', stay(0)],
    'onOpenCalendar',
    ['booking_dp_cta_change_dates'],
  ],
])('"%s" leaves it to the page', async (button, site, asked, told) => {
  const {events} = await open(...site);
  await press(button);
  expect(host[asked]).toHaveBeenCalledTimes(1);
  expect(events().map(([name]) => name)).toEqual(told);
});

test('whoever books at a partner gets to the page of the site there', async () => {
  const openInside = jest.spyOn(inAppBrowser, 'openInAppBrowser');
  const {events} = await open('bookableAtCampspace');
  await press('Book online');
  const page = expect.stringMatching(`/partner/${landmarks.bookableAtCampspace}$`);
  await waitFor(() => expect(openInside).toHaveBeenCalledWith(page));
  expect(events().map(([name]) => name)).toEqual(['start_booking', 'start_booking_Campspace']);
});

test('whoever asks a host does so on our website', async () => {
  const sitecode = landmarks.bookableOnRequest;
  const {events, navigation} = await open('bookableOnRequest');
  await press('Request to book');
  const url = expect.stringMatching(`/en/booking-request/${sitecode}$`);
  await waitFor(() =>
    expect(navigation.getCurrentRoute()?.params).toEqual({screen: 'webViewScreen', params: {url}}),
  );
  const eventBody = {Booking_provider: 'BookOnRequest', sitecode};
  expect(events()).toEqual([
    ['start_booking', expect.objectContaining({eventBody})],
    ['start_booking_BookOnRequest', expect.objectContaining({eventBody: {sitecode}})],
  ]);
});

test('without a network nobody can ask a host', async () => {
  const {events, navigation, store} = await open('bookableOnRequest');
  await screen.findByText('Request to book');
  store.dispatch(updateNetworkMode('OFFLINE'));
  await press('Request to book');
  await waitFor(() =>
    expect(navigation.getCurrentRoute()?.params).toEqual({screen: 'unavailableOffline'}),
  );
  expect(events()).toEqual([]);
});

const press = async (name: string) => fireEvent.press(await screen.findByRole('button', {name}));

type Drawn = ReturnType<typeof screen.toJSON> | string;

/** Joins nested `Text` elements into one string. */
const readTexts = (drawn: Drawn | Drawn[]): string[] => {
  if (Array.isArray(drawn)) return drawn.flatMap(readTexts);
  if (!drawn || typeof drawn === 'string') return drawn ? [drawn] : [];
  const texts = readTexts(drawn.children ?? []);
  return drawn.type === 'Text' ? [texts.join('')] : texts;
};
