import {fireEvent, screen, waitFor} from '@testing-library/react-native';
import {landmarks} from '../../../backend/world/landmarks';
import {world} from '../../../backend/world/world';
import {openApp} from '@/app/testApp';
import english from '@/i18n/messages/en';
import {sitePageWith} from '@/locations/testSitePage';
import {outside} from '@/platform/outside';
import {LocationsNearMe} from './LocationsNearMe';

const here = world.siteBySitecode(landmarks.free)!;

const neighbour = (sitecode: number, metres: number, more = {}) => ({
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
  ...more,
});
const open = (neighbours: object[], conditions = {}) =>
  openApp(
    {poiDetailsScreen: sitePageWith(LocationsNearMe)},
    {
      params: {sitecode: `${here.sitecode}`},
      faults: {getSearchNearby: {body: neighbours}},
      ...conditions,
    },
  );
const heading = english['poi.details.overview.nearby'];

it('leads to the page of a neighbour, opened once by a double tap, and back', async () => {
  const {navigation, events, requests} = await open([neighbour(77, 2345), neighbour(78, 40)]);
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

it('tells what a night costs, and whose owner pays for the place', async () => {
  const season = {dateFrom: '1970-01-01', dateTo: '1970-12-31'};
  await open([
    neighbour(1, 0, {subscriptionLevel: 35, priceRange: {min: 15, max: 20}}),
    neighbour(2, 0, {subscriptionLevel: 30, filters: {prices: [{...season, price: 18}]}}),
    neighbour(3, 0, {filters: {prices: [{...season, price: 0}]}}),
    neighbour(4, 0),
  ]);
  for (const price of ['€15 - €20', '€18.00', 'Free', 'Price unknown']) {
    await screen.findByText(price);
  }
  expect(screen.getAllByText(english['poi.promoted.info.label'])).toHaveLength(1);
});

it('asks again when micro campsites may be shown', async () => {
  const flag = {asBoolean: () => true, asString: () => 'true', asNumber: () => 1};
  const flags = jest.spyOn(outside.remoteConfig, 'value').mockReturnValue(flag);
  const {requests} = await open([neighbour(77, 0)]);
  await waitFor(() =>
    expect(requests('getSearchNearby').at(-1)?.headers).toMatchObject({
      'x-feature-flags': 'microcamping',
    }),
  );
  flags.mockRestore();
});

it.each([
  ['without neighbours', [], {}],
  ['offline', [neighbour(77, 0)], {mode: 'OFFLINE', isConnected: true}],
])('is absent %s', async (_, neighbours, conditions) => {
  const {requests} = await open(neighbours, conditions);
  await waitFor(() => expect(requests('getSearchNearby')).not.toEqual([]));
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(screen.queryByText(heading)).toBeNull();
});
