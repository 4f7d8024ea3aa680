import {act, fireEvent, screen, waitFor} from '@testing-library/react-native';
import {landmarks} from '../../../backend/world/landmarks';
import {openApp} from '@/app/testApp';
import english from '@/i18n/messages/en';
import {poisV2} from '@/locations/poisV2';
import {PhotosModalScreen} from '../PhotosModalScreen';
import {RootDetailPage} from '../RootDetailPage';

const openSite = (sitecode: number, options = {}) =>
  openApp(
    {poiDetailsScreen: RootDetailPage, poiPhotosScreen: PhotosModalScreen},
    {params: {sitecode: `${sitecode}`}, ...options},
  );
const press = async (name: string | RegExp) =>
  fireEvent.press(await screen.findByRole('button', {name}));

test('a pressed photo opens large, be it the first, and then gives way to all of them', async () => {
  await openSite(landmarks.manyReviews);
  await press(/^Photo 1\/5$/);
  const place = await screen.findByText(/^1\/\d+$/);
  const [, count] = String(place.props.children).split('/');
  await press(english['poi.location.hero.showAll']);
  expect(screen.queryByText(`1/${count}`)).toBeNull();

  await press(`Photo 4/${count}`);
  await screen.findByText(`4/${count}`);
});

test('all photos of a site are one press away', async () => {
  const {events} = await openSite(landmarks.manyReviews);
  await press(/^Show all \(\d+\)$/);
  await press(/^Photo 1\//);
  const sitecode = `${landmarks.manyReviews}`;
  expect(events()).toContainEqual(['show_all_photos', expect.objectContaining({sitecode})]);
});

test.each([
  ['has no photos yet', landmarks.withoutPhotos, {}, 2],
  ['is looked at offline', landmarks.manyReviews, {mode: 'OFFLINE', isConnected: true}, 1],
])('a site that %s says so', async (_, sitecode, options, shareButtons) => {
  await openSite(sitecode, options);
  await screen.findByText(english['locationhero.body']);
  // The header always has one. It mounts after the first render.
  await waitFor(() =>
    expect(screen.getAllByRole('button', {name: 'Share'})).toHaveLength(shareButtons),
  );
  expect(screen.queryByRole('button', {name: /^Show all \(/})).toBeNull();
});

test.each([
  ['although the phone is connected', true, english['error.general']],
  ['without a connection', false, english['error.connection']],
])('photos that cannot be loaded %s can be left', async (_, isConnected, text) => {
  const {navigation} = await openApp(
    {poiDetailsScreen: RootDetailPage, poiPhotosScreen: PhotosModalScreen},
    {isConnected, faults: {getV1LocationsQuery: {status: 500}}},
  );
  act(() => navigation.navigate('poiPhotosScreen', {poiId: 1005}));
  await screen.findByText(text);
  await press(english['general.button.close']);
  expect(navigation.getCurrentRoute()?.name).toBe('poiDetailsScreen');
});

test('photos that could not be loaded come with another try', async () => {
  const faults = {getV1LocationsQuery: {status: 500, times: 1}};
  await openApp({poiPhotosScreen: PhotosModalScreen}, {params: {poiId: 1005}, faults});
  await press(english['general.button.retry']);
  expect(await screen.findByRole('button', {name: /^Photo 1\//})).toBeTruthy();
});

test('photos stay when a new token lets the store forget their site', async () => {
  const {store, disturb} = await openApp(
    {poiPhotosScreen: PhotosModalScreen},
    {params: {poiId: 1005, slideIndex: 2}},
  );
  await screen.findByText(/^3\/\d+$/);
  disturb('getV1LocationsQuery', {status: 500});
  act(() => void store.dispatch(poisV2.reset()));
  expect(screen.getByText(/^3\/\d+$/)).toBeTruthy();
});
