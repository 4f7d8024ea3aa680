import {act, fireEvent, screen, waitFor} from '@testing-library/react-native';
import {toPoi} from '../../../backend/apiV1/poi';
import {specialSites} from '../../../backend/world/specialSites';
import {world} from '../../../backend/world/world';
import {openApp} from '@/app/testApp';
import english from '@/i18n/messages/en';
import {poisV2} from '@/locations/records/poisV2';
import {storeTestCountry} from '@/offline/testCountry';
import {PhotosModalScreen} from '../PhotosModalScreen';
import {RootDetailPage} from '../RootDetailPage';

const openSite = (sitecode: number, options = {}) =>
  openApp(
    {poiDetailsScreen: RootDetailPage, poiPhotosScreen: PhotosModalScreen},
    {params: {sitecode: `${sitecode}`}, ...options},
  );
const press = async (name: string | RegExp) =>
  fireEvent.press(await screen.findByRole('button', {name}));

test('opens a pressed photo, even the first one, and returns from it to all photos', async () => {
  await openSite(specialSites.manyReviews);
  await press(/^Photo 1\/5$/);
  const place = await screen.findByText(/^1\/\d+$/);
  const [, count] = String(place.props.children).split('/');
  await press(english['poi.location.hero.showAll']);
  await waitFor(() => expect(screen.queryByText(`1/${count}`)).toBeNull());

  await press(`Photo 4/${count}`);
  await screen.findByText(`4/${count}`);
});

test('opens all photos of a site', async () => {
  const {events} = await openSite(specialSites.manyReviews);
  await press(/^Show all \(\d+\)$/);
  await press(/^Photo 1\//);
  const sitecode = `${specialSites.manyReviews}`;
  expect(events()).toContainEqual(['show_all_photos', expect.objectContaining({sitecode})]);
});

test.each([
  ['online', {}, 2],
  ['in offline mode with a connection', {mode: 'OFFLINE', isConnected: true}, 1],
])('says %s that a site has no photos yet', async (_, options, shareButtons) => {
  await openSite(specialSites.withoutPhotos, options);
  await screen.findByText(english['locationhero.body']);
  // The header always has one. It mounts after the first render.
  await waitFor(() =>
    expect(screen.getAllByRole('button', {name: 'Share'})).toHaveLength(shareButtons),
  );
  expect(screen.queryByRole('button', {name: /^Show all \(/})).toBeNull();
});

test('shows the photos of a site in offline mode if there is a connection', async () => {
  await openSite(specialSites.manyReviews, {mode: 'OFFLINE', isConnected: true});
  expect(await screen.findByLabelText('Photo 1/5')).toBeVisible();
});

test.each([
  ['in offline mode', {mode: 'OFFLINE'}],
  ['after the connection was lost', {isConnected: false}],
])('does not say %s of a site on the phone that it has no photos', async (_, options) => {
  const site = world.sites.find(({sitecode}) => sitecode === specialSites.manyReviews)!;
  await storeTestCountry([toPoi(site, 'en', 'https://tarvio.example')]);
  await openSite(specialSites.manyReviews, options);
  await screen.findAllByRole('heading', {name: site.name});
  expect(screen.queryByText(english['locationhero.body'])).toBeNull();
});

test.each([
  ['although the phone is connected', true, english['error.general']],
  ['without a connection', false, english['error.connection']],
])(
  'shows an error with a close button if the photos cannot be loaded %s',
  async (_, isConnected, text) => {
    const {navigation} = await openApp(
      {poiDetailsScreen: RootDetailPage, poiPhotosScreen: PhotosModalScreen},
      {isConnected, faults: {getV1LocationsQuery: {status: 500}}},
    );
    act(() => navigation.navigate('poiPhotosScreen', {poiId: 1005}));
    await screen.findByText(text);
    await press(english['general.button.close']);
    expect(navigation.getCurrentRoute()?.name).toBe('poiDetailsScreen');
  },
);

test('loads the photos when retry is pressed', async () => {
  const faults = {getV1LocationsQuery: {status: 500, times: 1}};
  await openApp({poiPhotosScreen: PhotosModalScreen}, {params: {poiId: 1005}, faults});
  await press(english['general.button.retry']);
  expect(await screen.findByRole('button', {name: /^Photo 1\//})).toBeTruthy();
});

test('keeps showing the photos when the store clears the site after a token refresh', async () => {
  const {store, setFault} = await openApp(
    {poiPhotosScreen: PhotosModalScreen},
    {params: {poiId: 1005, slideIndex: 2}},
  );
  await screen.findByText(/^3\/\d+$/);
  setFault('getV1LocationsQuery', {status: 500});
  act(() => void store.dispatch(poisV2.reset()));
  expect(screen.getByText(/^3\/\d+$/)).toBeTruthy();
});
