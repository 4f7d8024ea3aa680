import {act, screen} from '@testing-library/react-native';
import {openApp} from '@/app/testApp';
import {RootFavouritesPage} from './RootFavouritesPage';

const LISTS = 'getV1MeFavoritesLocationsLists';
const listCalled = (name: string) => ({
  body: [{id: 'a', name, description: '', coverPhoto: null, siteCodes: [], count: 0, type: 'own'}],
});

test('shows what was changed on another phone when the page opens again', async () => {
  const {navigation, setFault} = await openApp(
    {favouritesScreen: RootFavouritesPage, helpScreen: () => null},
    {faults: {[LISTS]: listCalled('Summer')}},
  );
  await screen.findByText('Summer');
  setFault(LISTS, listCalled('Autumn'));
  act(() => navigation.navigate('helpScreen'));
  act(() => navigation.goBack());
  expect(screen.getByText('Summer')).toBeVisible();
  await screen.findByText('Autumn');
});
