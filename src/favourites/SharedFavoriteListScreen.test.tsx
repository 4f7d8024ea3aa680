import {act, fireEvent, screen, waitFor} from '@testing-library/react-native';
import {findSharedList, saveList} from '../../backend/people/lists';
import {openApp} from '@/app/testApp';
import {Stack} from '@/core/navigation/Stack';
import english from '@/i18n/messages/en';
import {FavouritesStackNavigator} from './FavouritesStackNavigator';

const Tabs = () => (
  <Stack.Navigator>
    <Stack.Screen name="favouritesNavigator" component={FavouritesStackNavigator} />
  </Stack.Navigator>
);
const LIST = 'getV1UsersListsBySlug';
const save = english['favorites.shared.save-button'];

/** Opens one of Anna's lists, as a link does. */
const open = async (options = {}, slug = 'once-around-brittany') => {
  const screens = {tabbarNavigator: Tabs, addOrEditFavoriteListScreen: () => null};
  const app = await openApp(screens, options);
  const follow = (link = slug) =>
    act(() =>
      app.navigation.navigate('tabbarNavigator', {
        screen: 'favouritesNavigator',
        params: {screen: 'sharedFavoriteListScreen', params: {slug: link}, initial: false},
      }),
    );
  await screen.findByText(english['app.tab-nav.favorites']);
  follow();
  return {...app, follow};
};

test('shows a shared list to everybody, with a save button for all but its owner', async () => {
  const {requests, events} = await open({as: 'visitor'});
  await screen.findByText('Shared by AnnaOnTour');
  await screen.findByRole('button', {name: save});
  expect(requests(LIST)[0].headers).not.toHaveProperty('authorization');
  expect(events().at(-1)).toEqual([
    'shared_favorites_on_enter',
    expect.objectContaining({favoriteListSlug: 'once-around-brittany'}),
  ]);
  screen.unmount();
  await open({as: 'anna'});
  await screen.findByText('Shared by AnnaOnTour');
  await waitFor(() => expect(screen.queryByRole('button', {name: save})).toBeNull());
});

test('opens the form for its copy only once after a double tap', async () => {
  const {navigation} = await open({as: 'ben'});
  const button = await screen.findByRole('button', {name: save});
  fireEvent.press(button);
  fireEvent.press(button);
  const names = navigation.getRootState()!.routes.map(({name}) => name);
  expect(names).toEqual(['tabbarNavigator', 'addOrEditFavoriteListScreen']);
});

test('closes a list that no longer exists', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const {navigation} = await open({}, 'no-more');
  await screen.findByText(english['share.favorites.list.not.found']);
  await waitFor(() =>
    expect(navigation.getCurrentRoute()?.name).not.toBe('sharedFavoriteListScreen'),
  );
});

test.each([
  ['a list', LIST],
  ['the sites of a list', 'getSearchResultsList'],
])('loads %s again when retry is pressed', async (_, operation) => {
  jest.spyOn(console, 'error').mockImplementation();
  await open({faults: {[operation]: {status: 500, times: 1}}});
  fireEvent.press(await screen.findByRole('button', {name: english['general.button.retry']}));
  expect(await screen.findByText('Shared by AnnaOnTour')).toBeVisible();
});

test('shows another list as cards when its link is opened over the map of the first one', async () => {
  const {follow, backend} = await open();
  fireEvent.press(await screen.findByText(english['app.search.viewmode.option.map']));
  await screen.findByText(english['app.search.viewmode.option.list']);
  const {state} = backend;
  const first = findSharedList(state, 'once-around-brittany')!;
  saveList(state, {...first, id: 'norway', name: 'Norway', slug: 'norway'});
  follow('norway');
  await screen.findByText('Norway');
  expect(await screen.findByText(english['app.search.viewmode.option.map'])).toBeVisible();
});
