import {Text} from 'react-native';
import {act, fireEvent, screen, waitFor} from '@testing-library/react-native';
import {specialSites} from '../../../backend/world/specialSites';
import {openApp} from '@/app/testApp';
import type {Routes} from '@/core/navigation/routes';
import {updateNetworkState} from '@/core/network/networkSlice';
import english from '@/i18n/messages/en';
import {DestinationLoadingScreen} from './DestinationLoadingScreen';
import {PoiDetailsLoadingScreen} from './PoiDetailsLoadingScreen';

const Page = () => <Text>Page</Text>;
const pages = {
  tabbarNavigator: Page,
  poiDetailsScreen: Page,
  editLocationScreen: Page,
  poiBookingScreen: Page,
  privacyPermissionRequestScreen: Page,
};
const notFound = english['host.error.location.notfound'];
const sitecode = `${specialSites.free}`;

const openSite = (params: Routes['poiDetailsLoadingScreen'], options = {}) =>
  openApp({poiDetailsLoadingScreen: PoiDetailsLoadingScreen, ...pages}, {params, ...options});
const openPlace = (params: Routes['destinationLoadingScreen'], options = {}) =>
  openApp({destinationLoadingScreen: DestinationLoadingScreen, ...pages}, {params, ...options});

type App = Awaited<ReturnType<typeof openSite>>;
const getStack = ({navigation}: Pick<App, 'navigation'>) => navigation.getRootState()?.routes ?? [];
const routes = (app: Pick<App, 'navigation'>) => getStack(app).map(({name}) => name);
/** The state of the search tab with these parameters. */
const searching = (params: object) => ({params: {params: {params}}});

test.each([
  ['no action', undefined, [], 0],
  ['the booking action', 'booking', ['poiBookingScreen'], 0],
  ['the edit action', 'edit_location', ['editLocationScreen'], 1],
  ['an unknown action', 'fly_there', [], 1],
  ['an action called like a property of every object', 'constructor', [], 1],
])('opens the right pages for a link with %s', async (_, action, more, count) => {
  const app = await openSite({locale: 'nl', sitecode, action});
  await waitFor(() =>
    expect(routes(app)).toEqual(['tabbarNavigator', 'poiDetailsScreen', ...more]),
  );
  expect(getStack(app)[1].params).toMatchObject({
    sitecode,
    source: 'deeplink',
  });
  expect(app.requests('getSearchResultsPreview')).toHaveLength(count);
});

test('keeps an open site, and opens only the missing pages on top of it', async () => {
  const app = await openApp({...pages, poiDetailsLoadingScreen: PoiDetailsLoadingScreen});
  const follow = async (action?: string) => {
    act(() => app.navigation.navigate('poiDetailsLoadingScreen', {sitecode, action}));
    await waitFor(() => expect(routes(app)).not.toContain('poiDetailsLoadingScreen'));
  };
  await follow();
  const [, site] = getStack(app);
  await follow();
  await follow('booking');
  await follow('booking');
  expect(routes(app)).toEqual(['tabbarNavigator', 'poiDetailsScreen', 'poiBookingScreen']);
  expect(getStack(app)[1].key).toBe(site.key);
  await follow();
  expect(routes(app).at(-1)).toBe('poiDetailsScreen');
});

test.each([
  ['no site', {action: 'edit_location'}],
  ['a name instead of a site code', {sitecode: 'de-boshoek', action: 'edit_location'}],
  ['an unknown site', {sitecode: '1', action: 'edit_location'}],
])('shows an error on the search tab for a link to %s', async (_, params) => {
  jest.spyOn(console, 'error').mockImplementation();
  const app = await openSite(params);
  await waitFor(() => expect(routes(app)).toEqual(['tabbarNavigator']));
  expect(screen.getByText(notFound)).toBeVisible();
});

const failsOnce = {status: 503, times: 1};

test.each([
  [
    'a site',
    () =>
      openSite({sitecode, action: 'edit_location'}, {faults: {getSearchResultsPreview: failsOnce}}),
    'editLocationScreen',
  ],
  [
    'a country',
    () => openPlace({country: 'nederland'}, {faults: {getSearchDestination: failsOnce}}),
    'tabbarNavigator',
  ],
])('offers to try again if the service fails for %s', async (_, open, page) => {
  jest.spyOn(console, 'error').mockImplementation();
  const app = await open();
  await screen.findByText(english['error.general']);
  fireEvent.press(screen.getByRole('button', {name: english['general.button.retry']}));
  await waitFor(() => expect(routes(app).at(-1)).toBe(page));
});

test('opens a link that was followed without a connection when the connection returns', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const app = await openSite({sitecode, action: 'edit_location'}, {isConnected: false});
  await screen.findByText(english['error.connection']);
  app.store.dispatch(updateNetworkState({type: 'wifi', isConnected: true}));
  await waitFor(() => expect(routes(app).at(-1)).toBe('editLocationScreen'));
});

test('opens a country in the search tab with the filters of its link', async () => {
  const app = await openPlace({
    locale: 'nl',
    country: 'nederland',
    queryParams: {'filters.price': '0-0', 'filters.x': '%2525', sort: 'price'},
  });
  await waitFor(() => expect(routes(app)).toEqual(['tabbarNavigator']));
  expect(getStack(app)[0]).toMatchObject(
    searching({
      name: 'Nederland',
      filters: {'filters.price': '0-0', 'filters.x': '%25'},
      sort: 'price',
      boundingBox: {top_left: expect.anything()},
    }),
  );
});

test('keeps a consent screen on top that has opened meanwhile', async () => {
  const app = await openPlace({
    locale: 'de',
    country: 'deutschland',
    region: 'bayern',
    city: 'munchen',
  });
  act(() => app.navigation.navigate('privacyPermissionRequestScreen'));
  await waitFor(() =>
    expect(routes(app)).toEqual(['tabbarNavigator', 'privacyPermissionRequestScreen']),
  );
  expect(getStack(app)[0]).toMatchObject(searching({name: 'Munchen', lat: 48.137, zoom: 12}));
});

test('reuses the open tabs, and ignores the result of a link whose screen was closed', async () => {
  const app = await openApp({...pages, destinationLoadingScreen: DestinationLoadingScreen});
  const [tabs] = getStack(app);
  const follow = (country: string) =>
    act(() => app.navigation.navigate('destinationLoadingScreen', {locale: 'nl', country}));
  follow('atlantis');
  act(() => app.navigation.goBack());
  follow('nederland');
  await waitFor(() => expect(routes(app)).toEqual(['tabbarNavigator']));
  expect(app.requests('getSearchDestination')).toHaveLength(2);
  expect(getStack(app)[0]).toMatchObject({
    key: tabs.key,
    ...searching({name: 'Nederland'}),
  });
  expect(screen.queryByText(notFound)).toBeNull();
});
