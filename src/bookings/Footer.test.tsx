import {Text} from 'react-native';
import {fireEvent, screen, waitFor} from '@testing-library/react-native';
import {specialSites} from '../../backend/world/specialSites';
import {openApp} from '@/app/testApp';
import {updateNetworkMode} from '@/core/network/networkSlice';
import {sitePageWith} from '@/locations/records/testSitePage';
import {inAppBrowser} from '@/platform/browser';
import {useBookingSettings} from './BookingSettingsContext';
import {Footer} from './Footer';

const callbacks = {onScroll: jest.fn(), handleBooking: jest.fn(), onOpenCalendar: jest.fn()};
beforeEach(() => Object.values(callbacks).forEach((call) => call.mockClear()));

const open = (site: keyof typeof specialSites, options = {}) =>
  openApp(
    {poiDetailsScreen: sitePageWith(() => <Footer {...callbacks} />), appNavigator: () => null},
    {params: {sitecode: `${specialSites[site]}`}, ...options},
  );

const unit = (pricePerNight?: number) => ({name: 'Spot', pricePerNight});
const stay = (rentalUnitLowestPrice: number | null, ...rentalUnits: object[]) => ({
  faults: {getV1LocationsPrices: {body: {prices: [], rentalUnitLowestPrice, rentalUnits}}},
});
const full = 'No spots left for these dates or this many travellers.|Change dates';

it.each<[string, Parameters<typeof open>, expectedText: string]>([
  [
    'pitches for these dates',
    ['bookableWithUnits', stay(19, unit(24), unit(), unit(19))],
    '2 spots from|€19.00 / night|Book now',
  ],
  ['no free pitches for these dates', ['bookableWithUnits', stay(null, unit())], full],
  [
    'pitches whose prices could not be loaded',
    ['bookableWithUnits', {faults: {getV1LocationsPrices: {status: 500}}}],
    'Book now',
  ],
  ['the cheapest season', ['fourSeasons'], 'From|€24.50 / night|Show prices'],
  ['another currency', ['pounds'], 'From|€5 - €10 / night|£8.00|Show prices'],
  ['seasons without a price', ['priceUnknown'], 'Show prices'],
  ['a free site', ['free'], '€0.00 / night'],
  ['on request', ['bookableOnRequest'], 'From|€28.00 / night|Request to book'],
  ['at a partner', ['bookableAtCampspace'], 'From|€33.00 / night|Book online'],
])('shows the price of a night, and the button to book it: %s', async (_, site, expectedText) => {
  await open(...site);
  await waitFor(() => expect(readTexts(screen.toJSON()).join('|')).toBe(expectedText));
});

it.each<
  [string, Parameters<typeof open>, callback: keyof typeof callbacks, expectedEvents: string[]]
>([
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
])(
  'calls the callback of the page when "%s" is pressed',
  async (button, site, callback, expectedEvents) => {
    const {events} = await open(...site);
    await press(button);
    expect(callbacks[callback]).toHaveBeenCalledTimes(1);
    expect(events().map(([name]) => name)).toEqual(expectedEvents);
  },
);

test('requests prices for all travellers, children included', async () => {
  const Part = () => {
    const {setChildren} = useBookingSettings();
    return (
      <>
        <Footer {...callbacks} />
        <Text onPress={() => setChildren(1)}>Add a child</Text>
      </>
    );
  };
  const params = {sitecode: `${specialSites.bookableWithUnits}`};
  const {requests} = await openApp({poiDetailsScreen: sitePageWith(Part)}, {params});
  fireEvent.press(await screen.findByText('Add a child'));
  await waitFor(() =>
    expect(requests('getV1LocationsPrices').at(-1)?.url).toMatch(/\bpersons=3\b/),
  );
});

test('opens the page of the site on the website of the partner', async () => {
  const openInside = jest.spyOn(inAppBrowser, 'openInAppBrowser');
  const {events} = await open('bookableAtCampspace');
  await press('Book online');
  const page = expect.stringMatching(`/partner/${specialSites.bookableAtCampspace}$`);
  await waitFor(() => expect(openInside).toHaveBeenCalledWith(page));
  expect(events().map(([name]) => name)).toEqual(['start_booking', 'start_booking_Campspace']);
});

test('opens the form for a booking request on our website', async () => {
  const sitecode = specialSites.bookableOnRequest;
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

test('does not open the form for a booking request offline', async () => {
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

type RenderedNode = ReturnType<typeof screen.toJSON> | string;

/** Joins nested `Text` elements into one string. */
const readTexts = (node: RenderedNode | RenderedNode[]): string[] => {
  if (Array.isArray(node)) return node.flatMap(readTexts);
  if (!node || typeof node === 'string') return node ? [node] : [];
  const texts = readTexts(node.children ?? []);
  return node.type === 'Text' ? [texts.join('')] : texts;
};
