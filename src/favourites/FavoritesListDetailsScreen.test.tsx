import {act, fireEvent, screen, waitFor} from '@testing-library/react-native';
import {openApp} from '@/app/testApp';
import english from '@/i18n/messages/en';
import {fireMapLayout} from '@/map/testMap';
import {camera, regionAround} from '@/platform/map/fakeMap';
import {sharing} from '@/platform/share';
import {FavoritesListDetailsScreen} from './FavoritesListDetailsScreen';
import {FavouriteListPickerScreen} from './FavouriteListPickerScreen';

const anna = 'a1b50a5c-0a51-4c6e-9d3b-6f0c6a3e1001';
const open = (id = `${anna}-2`, faults = {}) =>
  openApp(
    {favoritesListDetailsScreen: FavoritesListDetailsScreen},
    {params: {favList: {id}}, faults},
  );

const press = async (name: string) => fireEvent.press(await screen.findByRole('button', {name}));
const switchTo = async (view: 'map' | 'list') =>
  fireEvent.press(await screen.findByText(english[`app.search.viewmode.option.${view}`]));
const openMap = async () => {
  await switchTo('map');
  fireMapLayout();
  return screen.findByTestId('map');
};
/** Each card has one heart button. */
const waitForCards = (count: number) => {
  const name = english['favorites.site.save-to-list'];
  return waitFor(() => expect(screen.queryAllByRole('button', {name})).toHaveLength(count));
};
const retry = english['general.button.retry'];

test('restores the region and the selected site of the map when it is opened again', async () => {
  const {events} = await open();
  await screen.findByText('4 locations');
  const view = {center: [-3, 37] as [number, number], zoom: 8};
  fireEvent(await openMap(), 'regionChange', regionAround(view));
  fireEvent.press(screen.getAllByTestId(/^poi-/)[0]);
  await waitForCards(1);
  await switchTo('list');
  await waitForCards(4);
  expect((await openMap()).props.initial).toEqual({center: [-3, expect.closeTo(37)], zoom: 8});
  await waitForCards(1);
  expect(events().filter(([event]) => event === 'show_list_on_map')).toHaveLength(2);
});

test.each(['getV1MeFavoritesLocationsLists', 'getSearchResultsList'])(
  'shows a retry button instead of an empty list if %s fails',
  async (operation) => {
    jest.spyOn(console, 'error').mockImplementation();
    await open(undefined, {[operation]: {status: 500, times: 1}});
    await screen.findByText(retry);
    expect(screen.queryByText(english['favorites.empty.list.title'])).toBeNull();
    await press(retry);
    await waitForCards(4);
  },
);

test('shows a link to the search for an empty list, and an error for a deleted one', async () => {
  await open(anna, {getV1MeFavoritesLocationsListsByListId: {body: []}});
  await screen.findByText(english['favorites.empty.list.title']);
  expect(screen.getByText('0 locations')).toBeVisible();
  // The default list can't be changed or shared.
  expect(screen.queryByRole('button', {name: english['general.button.share']})).toBeNull();
  screen.unmount();
  await open('no-more');
  await screen.findByText(english['share.favorites.list.not.found']);
});

test('shares the link to a list, also after a failed attempt', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const share = jest.spyOn(sharing, 'share').mockResolvedValue('dismissed');
  const {requests} = await open(undefined, {
    patchV1MeFavoritesLocationsListsByListIdShare: {status: 500, times: 1},
  });
  const button = await screen.findByRole('button', {name: english['general.button.share']});
  fireEvent.press(button);
  fireEvent.press(button);
  await screen.findByText(english['auth.error.genericError']);
  expect(requests('patchV1MeFavoritesLocationsListsByListIdShare')).toHaveLength(1);
  fireEvent.press(button);
  const link = /“Winter”.*\n\nhttp.*\/users\/AnnaOnTour\/lists\/winter-/s;
  await waitFor(() => expect(share.mock.calls).toEqual([[expect.stringMatching(link)]]));
});

/** Opens "Winter". `tick` adds one of its sites to a list, or removes it, in the picker. */
const openWithPicker = async () => {
  const app = await openApp(
    {
      favoritesListDetailsScreen: FavoritesListDetailsScreen,
      favoriteListPickerScreen: FavouriteListPickerScreen,
    },
    {params: {favList: {id: `${anna}-2`}}},
  );
  const tick = async (name: string) => {
    act(() => app.navigation.navigate('favoriteListPickerScreen', {sitecode: '78310'}));
    fireEvent.press(await screen.findByRole('checkbox', {name}));
    await press(english['general.button.save']);
    await waitFor(() => expect(screen.queryByRole('checkbox')).toBeNull());
  };
  await screen.findByText('4 locations');
  return {...app, tick};
};

test('keeps the cards if the sites of the changed list can’t be loaded', async () => {
  const {tick, setFault, requests} = await openWithPicker();
  await waitForCards(4);
  const known = requests('getSearchResultsList').length;
  setFault('getSearchResultsList', {status: 500});
  await tick('Winter');
  await waitFor(() => expect(requests('getSearchResultsList').length).toBeGreaterThan(known));
  await act(async () => {});
  await waitForCards(4);
  expect(screen.queryByText(retry)).toBeNull();
});

test('moves the camera only if the pins have changed', async () => {
  const {tick} = await openWithPicker();
  const fitBounds = camera.fitBounds.mockClear();
  await openMap();
  await waitFor(() => expect(fitBounds).toHaveBeenCalledTimes(1));
  await tick('My favourites');
  await tick('Winter');
  await waitFor(() => expect(fitBounds).toHaveBeenCalledTimes(2));
  const [[four], [three]] = fitBounds.mock.calls;
  expect(three).not.toEqual(four);
});
