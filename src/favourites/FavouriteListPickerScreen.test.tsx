import {Text} from 'react-native';
import {act, fireEvent, screen, waitFor} from '@testing-library/react-native';
import {openApp} from '@/app/testApp';
import english from '@/i18n/messages/en';
import {FavouriteButton} from '@/locations/favourites/FavouriteButton';
import {AddOrEditFavouriteListScreen} from './AddOrEditFavouriteListScreen';
import {FavouriteListPickerScreen} from './FavouriteListPickerScreen';

/** A site that is only in Anna's list "Winter". */
const sitecode = '55991';
const open = (options = {}) =>
  openApp(
    {
      poiDetailsScreen: () => <FavouriteButton sitecode={sitecode} />,
      favoriteListPickerScreen: FavouriteListPickerScreen,
      addOrEditFavoriteListScreen: AddOrEditFavouriteListScreen,
      helpScreen: () => <Text>How can we help?</Text>,
    },
    options,
  );

const save = english['general.button.save'];
/** Takes the last match: screens below this one can have the same button. */
const press = async (name: string) => {
  // Not returned: `fireEvent` returns the handler's promise, and awaiting that would await the save.
  fireEvent.press((await screen.findAllByRole('button', {name})).at(-1)!);
};
const pressHeart = () => press(english['favorites.site.save-to-list']);
const tick = async (name: string) => fireEvent.press(await screen.findByRole('checkbox', {name}));
const waitForTicked = (...names: string[]) =>
  waitFor(() => {
    const boxes = screen.getAllByRole('checkbox', {checked: true});
    expect(boxes.map((box) => box.props.accessibilityLabel)).toEqual(names);
  });

const SAVE = 'postV1MeFavoritesLocationsLocationBySiteCode';

test('moves a site between lists, and into a new one, with a single request', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const {requests, events, setFault} = await open();
  await pressHeart();
  await waitForTicked('Winter');
  // The screens show what was saved even if the lists can't be fetched again.
  setFault('getV1MeFavoritesLocationsLists', {status: 500});
  await tick('Winter');
  await tick('Once around Brittany');
  await press(english['favorites.list.create']);
  fireEvent.changeText(await screen.findByPlaceholderText(/^For example/), 'Norway in June 🏕️');
  await press(save);
  await press(save);

  await screen.findByText(english['favorites.site.updated']);
  await waitFor(() => expect(screen.queryByText(save)).toBeNull());
  const [brittany, winter, norway] = [/-1$/, /-2$/, /^.{36}$/].map((id) =>
    expect.stringMatching(id),
  );
  expect(requests(SAVE).map(({body}) => body)).toEqual([
    {toAddTo: [brittany, norway], toRemoveFrom: [winter]},
  ]);
  expect(events().map(([event]) => event)).toEqual([
    'add_too_favorites',
    'list_created',
    'location_added_to_list',
    'location_removed_from_list',
  ]);
  await pressHeart();
  await waitForTicked('Once around Brittany', 'Norway in June 🏕️');
});

test('keeps the form, and the picker with its ticks, if a new list’s name is refused', async () => {
  const {requests, navigation} = await open();
  await pressHeart();
  await tick('My favourites');
  await press(english['favorites.list.create']);
  fireEvent.changeText(await screen.findByPlaceholderText(/^For example/), 'Winter');
  await press(save);
  await screen.findByText('You already have a list called “Winter”. Choose another name.');
  expect(screen.getByDisplayValue('Winter')).toBeVisible();
  act(() => navigation.goBack());
  await waitForTicked('My favourites', 'Winter');
  expect(requests(SAVE)).toHaveLength(0);
});

test('shows a new list in the picker even if the response was lost', async () => {
  const {setFault, navigation} = await open();
  setFault('postV1MeFavoritesLocationsLists', {isCutOff: true, times: 1});
  await pressHeart();
  await press(english['favorites.list.create']);
  fireEvent.changeText(await screen.findByPlaceholderText(/^For example/), 'Norway');
  await press(save);
  await screen.findByText(english['auth.error.genericError']);
  act(() => navigation.goBack());
  await tick('Norway');
  expect(screen.getByRole('checkbox', {name: 'Norway'})).toBeChecked();
});

test('ticks the lists that contain the site as soon as they have loaded', async () => {
  await open({faults: {getV1MeFavoritesLocationsLists: {delayMs: 300}}});
  await pressHeart();
  await waitForTicked('Winter');
  const getSaveButton = () => screen.getByRole('button', {name: save});
  expect(getSaveButton()).toBeDisabled();
  await tick('My favourites');
  expect(getSaveButton()).toBeEnabled();
  await tick('My favourites');
  expect(getSaveButton()).toBeDisabled();
});

test('ticks the user’s own lists if the screen was opened by another user', async () => {
  const params = {sitecode, favListIds: ['list of another user']};
  await openApp({favoriteListPickerScreen: FavouriteListPickerScreen}, {params});
  expect(await screen.findByRole('checkbox', {name: 'Winter'})).toBeChecked();
});

test('loads the lists when retry is pressed', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  await open({faults: {getV1MeFavoritesLocationsLists: {status: 500, times: 1}}});
  await pressHeart();
  await press(english['general.button.retry']);
  expect(await screen.findByRole('checkbox', {name: 'Winter'})).toBeChecked();
});

test('does not close another screen if a save ends after the picker was closed', async () => {
  const {requests, holdBack, navigation} = await open();
  jest.spyOn(console, 'error').mockImplementation();
  const releaseFailure = holdBack(SAVE, {status: 500});
  await pressHeart();
  await tick('Winter');
  await press(save);
  await press(save);
  act(() => navigation.goBack());
  act(() => navigation.navigate('helpScreen'));
  releaseFailure();
  await screen.findByText(english['auth.error.genericError']);
  expect(screen.getByText('How can we help?')).toBeVisible();
  expect(requests(SAVE)).toHaveLength(1);
});
