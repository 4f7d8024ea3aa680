import {act, waitFor} from '@testing-library/react-native';
import {
  getV1MeFavoritesLocationsLists,
  getV1MeFavoritesLocationsListsByListId,
  postV1MeFavoritesLocationsLocationBySiteCode,
} from '@/api/apiV2';
import {updateUser} from '@/core/auth';
import {openScreen} from '@/core/store/testScreen';
import {loadAuth} from '@/platform/auth';
import {toast} from '@/ui/toast';
import {useFavorites} from './useFavorites';

jest.mock('@/api/apiV2', () => ({
  getV1MeFavoritesLocationsLists: jest.fn(),
  getV1MeFavoritesLocationsListsByListId: jest.fn(),
  postV1MeFavoritesLocationsLocationBySiteCode: jest.fn(),
}));
const mockNavigate = jest.fn();
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({navigate: mockNavigate}),
}));
const mockLogEvent = jest.fn();
jest.mock('@/services/analytics/useAnalytics', () => ({
  useAnalytics: () => ({logEvent: mockLogEvent}),
}));

/** The sitecodes in the lists of each user. Requests for a list that is undefined fail. */
let contents: Record<string, Record<string, string[] | undefined>>;
const listsOfUser = async () => contents[String(await (await loadAuth()).getIdToken())];

beforeEach(() => {
  jest.clearAllMocks();
  contents = {
    anna: {summer: ['0123', '0', '', 'x', '77'], broken: undefined, winter: ['77']},
    ben: {mine: ['5']},
  };
  const answer = (call: unknown, given: (options: never) => Promise<object>) =>
    jest.mocked(call as jest.Mock).mockImplementation(given as never);
  answer(getV1MeFavoritesLocationsLists, async () => ({
    data: Object.keys(await listsOfUser()).map((id) => ({id, siteCodes: ['9']})),
  }));
  answer(getV1MeFavoritesLocationsListsByListId, async ({path}: {path: {listId: string}}) => {
    const siteCodes = (await listsOfUser())[path.listId];
    return siteCodes ? {data: siteCodes.map((siteCode) => ({siteCode}))} : {error: {}};
  });
  answer(postV1MeFavoritesLocationsLocationBySiteCode, async () => ({}));
  jest.spyOn(toast, 'show').mockImplementation();
});

const open = () => {
  const {signIn, show} = openScreen([], {}, useFavorites);
  signIn('anna');
  const shown = show();
  const see = (code: string) => waitFor(() => expect(shown.current.isFavorite(code)).toBe(true));
  return {signIn, shown, see};
};

it('knows the sites of all lists, also of one whose contents are refused, and has no answer before', async () => {
  const {shown, see} = open();
  expect(shown.current.isFavorite('77')).toBeUndefined();
  await see('77');
  expect(shown.current.favorites?.map(({siteCodes}) => siteCodes)).toEqual([
    ['0123', '77'],
    ['9'],
    ['77'],
  ]);
  const {isFavorite} = shown.current;
  expect([77, '0123', '9', '8', 0, ''].map(isFavorite)).toEqual([
    true,
    true,
    true,
    false,
    undefined,
    undefined,
  ]);
});

it('never shows the lists of another user', async () => {
  const {signIn, shown, see} = open();
  await see('77');
  signIn('ben');
  expect(shown.current.favorites).toBeUndefined();
  await see('5');
  expect(shown.current.isFavorite('77')).toBe(false);
});

it('empties the lists when they have changed, and fetches them anew', async () => {
  const {shown, see} = open();
  await see('77');
  contents.anna.winter = ['88'];
  act(() => shown.current.revalidateFavorites());
  expect(shown.current).toMatchObject({favorites: undefined, isLoading: false});
  expect(shown.current.isFavorite('77')).toBe(false);
  await see('88');
});

it('fetches what was emptied while nobody saw it', async () => {
  const {signIn, shown, see} = open();
  await see('77');
  signIn('ben');
  await see('5');
  await act(async () => shown.current.revalidateFavorites());
  contents.anna.winter = ['88'];
  signIn('anna');
  await see('88');
  expect(shown.current.isFavorite('5')).toBe(false);
});

it('opens the picker with the lists that hold the site', async () => {
  const {shown, see} = open();
  await see('77');
  shown.current.openFavoritePicker(77);
  shown.current.openFavoritePicker('');
  expect(mockNavigate.mock.calls).toEqual([
    ['favoriteListPickerScreen', {sitecode: '77', favListIds: ['summer', 'winter']}],
  ]);
});

it('asks travellers without an account to sign in first', () => {
  const {dispatch, show} = openScreen([], {}, useFavorites);
  dispatch(updateUser({uid: 'x', isAnonymous: true, email: null, displayName: null}));
  show().current.openFavoritePicker(77);
  expect(mockNavigate.mock.calls).toEqual([['onboardingScreen']]);
});

it('says whether a change was saved', async () => {
  const {shown, see} = open();
  await see('77');
  const changes = {toAddTo: ['winter'], toRemoveFrom: ['summer']};
  await act(() => shown.current.saveFavorite('5', changes));
  expect(mockLogEvent.mock.calls.map(([{name}]) => name)).toHaveLength(2);
  expect(toast.show).toHaveBeenLastCalledWith(
    expect.objectContaining({text1: 'favorites.site.updated'}),
  );

  jest.spyOn(console, 'error').mockImplementation();
  jest
    .mocked(postV1MeFavoritesLocationsLocationBySiteCode)
    .mockResolvedValueOnce({error: {}} as never);
  await act(() => shown.current.saveFavorite('5', changes));
  expect(mockLogEvent).toHaveBeenCalledTimes(2);
  expect(toast.show).toHaveBeenLastCalledWith({type: 'error', text1: 'auth.error.genericError'});

  const isFull = {errors: [{code: 2002, message: '1000 locations are the most'}]};
  jest
    .mocked(postV1MeFavoritesLocationsLocationBySiteCode)
    .mockResolvedValueOnce({error: isFull} as never);
  await act(() => shown.current.saveFavorite('5', changes));
  expect(mockLogEvent).toHaveBeenLastCalledWith('max_reached_for_list');
  const text2 = 'favorites.list.error.max-favorites-reached';
  expect(toast.show).toHaveBeenLastCalledWith({type: 'error', text2, autoHide: false});
});
