import {Text} from 'react-native';
import {act, screen, waitFor} from '@testing-library/react-native';
import {openApp} from '@/app/testApp';
import {updateConfigs} from '@/core/configs/configsSlice';
import {useFavorites} from '@/locations/favourites/useFavorites';
import {world} from '../../backend/world/world';
import {useFavoritesLists} from './useFavoritesLists';

/** Micro campings aren't shown yet. */
const sitecodes = world.sites
  .filter(({type}) => type === 'camping')
  .slice(0, 250)
  .map(({sitecode}) => sitecode);
const List = () => {
  const [first] = useFavorites().favorites ?? [];
  const {locations} = useFavoritesLists(first?.id);
  return <Text>{locations.map(({sitecode}) => sitecode).join()}</Text>;
};

test('shows the newest locations first, and requests a hundred locations at a time', async () => {
  const contents = sitecodes.map((sitecode) => ({siteCode: `${sitecode}`}));
  const {requests} = await openApp(
    {favouritesScreen: List},
    {faults: {getV1MeFavoritesLocationsListsByListId: {body: contents}}},
  );
  await screen.findByText(sitecodes.toReversed().join());
  const batchSizes = requests('getSearchResultsList').map(
    ({url}) => new URL(url).searchParams.getAll('sitecodes').length,
  );
  expect(batchSizes).toEqual([100, 100, 50]);
});

test('loads the locations again after a change of language, because they contain place names', async () => {
  const {requests, store} = await openApp({favouritesScreen: List});
  const languages = () =>
    requests('getSearchResultsList').map(({headers}) => headers['accept-language']);
  await waitFor(() => expect(languages()).toEqual(['en']));
  await act(() => store.dispatch(updateConfigs({locale: 'de'})));
  await waitFor(() => expect(languages()).toEqual(['en', 'de']));
});
