import {fireEvent, screen, waitFor} from '@testing-library/react-native';
import {partnerIdOf} from '../../../backend/apiV1/poi';
import {specialSites} from '../../../backend/world/specialSites';
import {world} from '../../../backend/world/world';
import {openApp} from '@/app/testApp';
import {set} from '@/core/configRegistry';
import type {Routes} from '@/core/navigation/routes';
import {sitePageWith} from '@/locations/records/testSitePage';
import {updateGeolocation} from '@/map/positionSlice';
import {POIBooking} from './POIBooking';

const site = world.sites.find(({sitecode}) => sitecode === specialSites.bookableAtBexora)!;
const bexoraId = partnerIdOf(site);
const STATUS = 'getTarvioLocationsGet';

/** Shows the button to a traveller this many degrees north of the site, or without a position. */
async function open(north?: number, options = {}) {
  const app = await openApp(
    {
      helpScreen: () => null,
      poiDetailsScreen: sitePageWith(() => <POIBooking bexoraId={bexoraId} />),
      appNavigator: () => null,
    },
    options,
  );
  if (north !== undefined) app.store.dispatch(updateGeolocation(site.lat + north, site.lon));
  app.navigation.navigate('poiDetailsScreen', {sitecode: `${site.sitecode}`});
  return app;
}

it.each([
  [0, 'Check in', 'checkin'],
  [0.1, 'Book now', 'booking_picked_pitch'],
])(
  'shows the button for a traveller %d degrees away from the site: %s',
  async (north, title, event) => {
    const {events, navigation} = await open(north);
    fireEvent.press(await screen.findByRole('button', {name: title}));
    await waitFor(() => expect(navigation.getCurrentRoute()?.name).toBe('appNavigator'));
    const eventBody = {bexoraId, Booking_provider: 'Bexora'};
    expect(events()).toContainEqual([event, expect.objectContaining({eventBody})]);
  },
);

test('disables the check-in if the traveller is too far away, or the position is unknown', async () => {
  const {requests} = await open();
  expect(await screen.findByRole('button', {name: 'Check in on site'})).toBeDisabled();
  expect(requests(STATUS)).toEqual([]);
  screen.unmount();
  await open(2);
  expect(await screen.findByRole('button', {name: 'Check in on site'})).toBeDisabled();
});

it.each([
  ['fails', {status: 500}],
  ['does not know the site', {body: {success: false}}],
  ['returns an unknown status', {body: {success: true, location: {status: 'closed'}}}],
])('shows no button if the service %s', async (_, fault) => {
  const {requests} = await open(0, {faults: {[STATUS]: fault}});
  await waitFor(() => expect(requests(STATUS)).toHaveLength(1));
  expect(screen.queryByRole('button')).toBeNull();
});

test("sends the traveller's data to the payment page, and the key only to the payment service", async () => {
  set('BEXORA_PRIVATE_KEY', 'secret');
  const {navigation, requests} = await open(0, {locale: 'es'});
  const button = await screen.findByRole('button');
  const press = () => {
    fireEvent.press(button);
    return (navigation.getCurrentRoute()!.params as {params: Routes['webViewScreen']}).params;
  };
  // The name may come after the status.
  await waitFor(() => expect(press().url).toContain('Anna'));
  const params = press();
  expect(params).toMatchObject({headers: {'X-Tarvio-Private-Key': 'secret'}, fullscreen: false});
  const {pathname, searchParams} = new URL(params.url);
  expect(pathname).toMatch(/\/tarvio\/locations\/reserve$/);
  expect([...searchParams]).toEqual([
    ['bexora_id', bexoraId],
    ['latitude', `${site.lat}`],
    ['longitude', `${site.lon}`],
    ['language', 'en_US'],
    ['first_name', 'Anna'],
    ['last_name', 'Vermeer'],
    ['email', 'anna@tarvio.example'],
    ['success_callback', 'tarvio://es/poiBooking/success'],
    ['failure_callback', 'tarvio://es/poiBooking/failure'],
  ]);
  const requestsWithKey = requests('getV1Me').filter(
    ({headers}) => 'x-tarvio-private-key' in headers,
  );
  expect(requestsWithKey).toEqual([]);
  expect(requests(STATUS)[0].headers).toMatchObject({'x-tarvio-private-key': 'secret'});
});
