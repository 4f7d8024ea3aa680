import {act, fireEvent, screen, waitFor} from '@testing-library/react-native';
import {getV1MeFavoritesLocationsLists, postV1MeFavoritesLocationsLists} from '@/api/apiV2';
import {openApp} from '@/app/testApp';
import {Stack} from '@/core/navigation/Stack';
import english from '@/i18n/messages/en';
import type {FavoriteList} from '@/locations/favourites/useFavorites';
import * as dialogs from '@/platform/dialogs';
import {AddOrEditFavouriteListScreen} from './AddOrEditFavouriteListScreen';
import {FavouritesStackNavigator} from './FavouritesStackNavigator';

const Tabs = () => (
  <Stack.Navigator>
    <Stack.Screen name="favouritesNavigator" component={FavouritesStackNavigator} />
  </Stack.Navigator>
);
const open = (options = {}) =>
  openApp(
    {tabbarNavigator: Tabs, addOrEditFavoriteListScreen: AddOrEditFavouriteListScreen},
    options,
  );
const winter: FavoriteList = {
  id: 'a1b50a5c-0a51-4c6e-9d3b-6f0c6a3e1001-2',
  name: 'Winter',
  description: '',
  siteCodes: [],
  count: 0,
  type: 'custom',
};
const [save, required] = [english['general.button.save'], english['forms.errors.generic.required']];
const press = async (name: string) => fireEvent.press(await screen.findByRole('button', {name}));
const enterName = async (name: string) =>
  fireEvent.changeText(await screen.findByPlaceholderText(/^For example/), name);

afterEach(() => jest.restoreAllMocks());

test('requires a name for a list, and shows why the service refuses it', async () => {
  const {requests} = await open();
  await press(english['favorites.list.create']);
  await press(save);
  await screen.findByText(required);
  await enterName('   ');
  await press(save);
  await screen.findByText(required);
  await enterName(' Winter ');
  await waitFor(() => expect(screen.queryByText(required)).toBeNull());
  await press(save);
  await screen.findByText('You already have a list called “ Winter ”. Choose another name.');
  expect(requests('postV1MeFavoritesLocationsLists').map(({body}) => body)).toEqual([
    {name: ' Winter ', description: ''},
  ]);
});

test('finds the new list at the second attempt if the first response got lost', async () => {
  const {requests} = await open({
    faults: {postV1MeFavoritesLocationsLists: {isCutOff: true, times: 1}},
  });
  await press(english['favorites.list.create']);
  await enterName('Summer');
  await press(save);
  await screen.findByText(english['auth.error.genericError']);
  await waitFor(() => expect(screen.getByRole('button', {name: save})).toBeEnabled());
  await press(save);
  await screen.findByText('List “Summer” created');
  await waitFor(() => expect(screen.queryByText(save)).toBeNull());
  expect(screen.getAllByText('Summer')).toHaveLength(1);
  expect(requests('postV1MeFavoritesLocationsLists')).toHaveLength(1);
});

test('never changes a list with the same name from another device', async () => {
  const {requests} = await open();
  await press(english['favorites.list.create']);
  const headers = {'Accept-Language': 'en'};
  const summer = {name: 'Summer', description: 'Bring the wetsuits'};
  await postV1MeFavoritesLocationsLists({body: summer, headers});
  await enterName(summer.name);
  for (const attempts of [1, 2]) {
    await waitFor(() => expect(screen.getByRole('button', {name: save})).toBeEnabled());
    await press(save);
    await waitFor(() =>
      expect(requests('postV1MeFavoritesLocationsLists')).toHaveLength(1 + attempts),
    );
  }
  const {data} = await getV1MeFavoritesLocationsLists({headers});
  expect(data).toContainEqual(expect.objectContaining(summer));
});

test('renames a list, and deletes it after a confirmation', async () => {
  const {navigation, requests, setFault} = await open();
  await screen.findByText('Winter');
  setFault('getV1MeFavoritesLocationsLists', {delayMs: 200});
  act(() => navigation.navigate('addOrEditFavoriteListScreen', {favList: winter}));
  await screen.findByDisplayValue('Winter');
  await enterName('Snow');
  await press(save);
  await screen.findByText('List “Snow” changed');
  expect(screen.getByText('Once around Brittany')).toBeVisible();
  await screen.findByText('Snow');
  await waitFor(() => expect(screen.queryByText(save)).toBeNull());

  const alertSpy = jest.spyOn(dialogs, 'alert').mockImplementation();
  act(() => navigation.navigate('addOrEditFavoriteListScreen', {favList: winter}));
  await press(english['favorites.list.delete']);
  expect(requests('deleteV1MeFavoritesLocationsListsByListId')).toHaveLength(0);
  const [, , [, confirm]] = alertSpy.mock.lastCall as Required<Parameters<typeof dialogs.alert>>;
  act(() => confirm.onPress?.());
  await screen.findByText('List “Snow” deleted');
  await waitFor(() => expect(screen.queryByText('Snow')).toBeNull());
  expect(screen.queryByText(save)).toBeNull();
  expect(screen.getByText('Once around Brittany')).toBeVisible();
});

test('keeps the form open with the new name if renaming a list fails', async () => {
  const faults = {putV1MeFavoritesLocationsListsByListId: {status: 500, times: 1}};
  const {navigation} = await open({faults});
  act(() => navigation.navigate('addOrEditFavoriteListScreen', {favList: winter}));
  await screen.findByDisplayValue('Winter');
  await enterName('Snow');
  await press(save);
  await screen.findByText(english['auth.error.genericError']);
  expect(screen.getByDisplayValue('Snow')).toBeVisible();
  await waitFor(() => expect(screen.getByRole('button', {name: save})).toBeEnabled());
  await press(save);
  await screen.findByText('List “Snow” changed');
  await waitFor(() => expect(screen.queryByText(save)).toBeNull());
});

test('returns to the overview when a list is deleted from its page', async () => {
  await open();
  const alertSpy = jest.spyOn(dialogs, 'alert').mockImplementation();
  for (const name of ['Winter', 'Once around Brittany']) {
    fireEvent.press(await screen.findByText(name));
    await press(english['favorites.list.edit']);
    await press(english['favorites.list.delete']);
    const [, , [, confirm]] = alertSpy.mock.lastCall as Required<Parameters<typeof dialogs.alert>>;
    act(() => confirm.onPress?.());
    await screen.findByText(`List “${name}” deleted`);
    expect(
      await screen.findByRole('button', {name: english['favorites.list.create']}),
    ).toBeVisible();
  }
});

test('waits for a shared list before copying it, and adds its owner to the name', async () => {
  const {navigation, requests, setFault} = await open({as: 'ben'});
  setFault('getV1UsersListsBySlug', {delayMs: 200});
  const sharedFavListSlug = 'once-around-brittany';
  act(() => navigation.navigate('addOrEditFavoriteListScreen', {sharedFavListSlug}));
  expect(screen.queryByText(save)).toBeNull();
  await screen.findByText(english['favorites.list.addShared']);
  await press(save);
  const name = 'Once around Brittany (Shared by AnnaOnTour)';
  await screen.findByText(`List “${name}” created`);
  expect(requests('postV1MeFavoritesLocationsLists').map(({body}) => body)).toEqual([
    {name, description: expect.any(String), sharedListId: expect.stringMatching(/-1$/)},
  ]);
  expect(await screen.findByText('6 locations')).toBeVisible();
});

test('closes the form if the shared list no longer exists', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const {navigation} = await open();
  act(() => navigation.navigate('addOrEditFavoriteListScreen', {sharedFavListSlug: 'no-more'}));
  await screen.findByText(english['share.favorites.list.not.found']);
  await waitFor(() =>
    expect(navigation.getCurrentRoute()?.name).not.toBe('addOrEditFavoriteListScreen'),
  );
});
