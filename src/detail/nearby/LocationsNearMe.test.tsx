import {fireEvent, screen, waitFor} from '@testing-library/react-native';
import {specialSites} from '../../../backend/world/specialSites';
import {world} from '../../../backend/world/world';
import {openApp} from '@/app/testApp';
import english from '@/i18n/messages/en';
import {sitePageWith} from '@/locations/records/testSitePage';
import {externalServices} from '@/platform/externalServices';
import {LocationsNearMe} from './LocationsNearMe';

const here = world.siteBySitecode(specialSites.free)!;

const createNearbySite = (sitecode: number, metres: number, changes = {}) => ({
  id: `poi-${sitecode}`,
  type: 'camping',
  title: `Site ${sitecode}`,
  subtitle: 'Zeist',
  sitecode,
  // A degree of latitude is 111 km.
  location: {lat: here.lat + metres / 111_195, lon: here.lon},
  permalink: '',
  translatedPermalinks: [],
  filters: {prices: [], isBookable: false},
  ...changes,
});
const open = (nearbySites: object[], conditions = {}) =>
  openApp(
    {poiDetailsScreen: sitePageWith(LocationsNearMe)},
    {
      params: {sitecode: `${here.sitecode}`},
      faults: {getSearchNearby: {body: nearbySites}},
      ...conditions,
    },
  );
const heading = english['poi.details.overview.nearby'];

it('opens the page of a nearby site, only once after a double tap', async () => {
  const {navigation, events, requests} = await open([
    createNearbySite(77, 2345),
    createNearbySite(78, 40),
  ]);
  await screen.findByText(/^2\.3\skm • Zeist$/);
  await screen.findByText(/^0\skm • Zeist$/);
  const card = screen.getByRole('button', {name: 'Site 77'});
  fireEvent.press(card);
  fireEvent.press(card);
  await waitFor(() =>
    expect(navigation.getCurrentRoute()?.params).toEqual({
      sitecode: '77',
      source: 'poiDetailsNearbySection',
    }),
  );
  expect(navigation.getRootState()?.routes).toHaveLength(2);
  expect(events()).toContainEqual([
    'open_detailpage_from_nearby_locations',
    expect.objectContaining({sitecode: `${here.sitecode}`}),
  ]);
  expect(requests('getSearchNearby')[0].url).toContain(`excludedSitecode=${here.sitecode}`);
});

it('shows the price of a night, and marks promoted sites', async () => {
  const season = {dateFrom: '1970-01-01', dateTo: '1970-12-31'};
  await open([
    createNearbySite(1, 0, {subscriptionLevel: 35, priceRange: {min: 15, max: 20}}),
    createNearbySite(2, 0, {subscriptionLevel: 30, filters: {prices: [{...season, price: 18}]}}),
    createNearbySite(3, 0, {filters: {prices: [{...season, price: 0}]}}),
    createNearbySite(4, 0),
  ]);
  for (const price of ['€15 - €20', '€18.00', 'Free', 'Price unknown']) {
    await screen.findByText(price);
  }
  expect(screen.getAllByText(english['poi.promoted.info.label'])).toHaveLength(1);
});

it('sends a new request when micro campsites may be shown', async () => {
  const flag = {asBoolean: () => true, asString: () => 'true', asNumber: () => 1};
  const flags = jest.spyOn(externalServices.remoteConfig, 'value').mockReturnValue(flag);
  const {requests} = await open([createNearbySite(77, 0)]);
  await waitFor(() =>
    expect(requests('getSearchNearby').at(-1)?.headers).toMatchObject({
      'x-feature-flags': 'microcamping',
    }),
  );
  flags.mockRestore();
});

it.each([
  ['without nearby sites', [], {}],
  ['offline', [createNearbySite(77, 0)], {mode: 'OFFLINE', isConnected: true}],
])('renders nothing %s', async (_, nearbySites, conditions) => {
  const {requests} = await open(nearbySites, conditions);
  await waitFor(() => expect(requests('getSearchNearby')).not.toEqual([]));
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(screen.queryByText(heading)).toBeNull();
});
