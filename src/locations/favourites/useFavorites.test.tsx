import {AppState} from 'react-native';
import {act, waitFor} from '@testing-library/react-native';
import {
  getV1MeFavoritesLocationsLists,
  getV1MeFavoritesLocationsListsByListId,
  postV1MeFavoritesLocationsLocationBySiteCode,
} from '@/api/apiV2';
import {updateUser} from '@/core/auth';
import {testHook} from '@/core/store/testHook';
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
let siteCodesByUser: Record<string, Record<string, string[] | undefined>>;
const listsOfUser = async () => siteCodesByUser[String(await (await loadAuth()).getIdToken())];

beforeEach(() => {
  jest.clearAllMocks();
  siteCodesByUser = {
    anna: {summer: ['0123', '0', '', 'x', '77'], broken: undefined, winter: ['77']},
    ben: {mine: ['5']},
  };
  const mockRequest = (call: unknown, implementation: (options: never) => Promise<object>) =>
    jest.mocked(call as jest.Mock).mockImplementation(implementation as never);
  mockRequest(getV1MeFavoritesLocationsLists, async () => ({
    data: Object.keys(await listsOfUser()).map((id) => ({id, siteCodes: ['9']})),
  }));
  mockRequest(getV1MeFavoritesLocationsListsByListId, async ({path}: {path: {listId: string}}) => {
    const siteCodes = (await listsOfUser())[path.listId];
    return siteCodes ? {data: siteCodes.map((siteCode) => ({siteCode}))} : {error: {}};
  });
  mockRequest(postV1MeFavoritesLocationsLocationBySiteCode, async () => ({}));
  jest.spyOn(toast, 'show').mockImplementation();
});

const open = () => {
  const {signIn, show} = testHook([], {}, useFavorites);
  signIn('anna');
  const shown = show();
  const waitForFavorite = (code: string) =>
    waitFor(() => expect(shown.current.isFavorite(code)).toBe(true));
  return {signIn, shown, waitForFavorite};
};

it('finds the sites of all lists, even if the contents of one cannot be loaded, and returns undefined until then', async () => {
  const {shown, waitForFavorite} = open();
  expect(shown.current.isFavorite('77')).toBeUndefined();
  await waitForFavorite('77');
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

it('does not show the lists of the previous user', async () => {
  const {signIn, shown, waitForFavorite} = open();
  await waitForFavorite('77');
  signIn('ben');
  expect(shown.current.favorites).toBeUndefined();
  await waitForFavorite('5');
  expect(shown.current.isFavorite('77')).toBe(false);
});

it('refetches the lists when the app comes to the front, and keeps them if that fails', async () => {
  const onAppState = jest.spyOn(AppState, 'addEventListener');
  const logError = jest.spyOn(console, 'error').mockImplementation();
  const {shown, waitForFavorite} = open();
  await waitForFavorite('77');
  const [[, reportAppState]] = onAppState.mock.calls;

  siteCodesByUser.anna.winter = ['77', '88'];
  // SWR ignores the event if the lists are only a few seconds old.
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 60_000);
  act(() => void reportAppState('active'));
  await waitForFavorite('88');
  clock.mockRestore();

  jest.mocked(getV1MeFavoritesLocationsLists).mockRejectedValue(new Error('No connection'));
  act(() => shown.current.revalidateFavorites());
  await waitFor(() => expect(logError).toHaveBeenCalled());
  expect(shown.current.error).toBeUndefined();
  expect(shown.current.isFavorite('88')).toBe(true);
});

it('shows a saved change and all other favourites until the lists are fetched again', async () => {
  const {shown, waitForFavorite} = open();
  await waitForFavorite('77');
  let respond: (lists: object) => void = jest.fn();
  const response = new Promise<object>((resolve) => (respond = resolve));
  jest.mocked(getV1MeFavoritesLocationsLists).mockReturnValueOnce(response as never);
  const changes = {toAddTo: ['winter'], toRemoveFrom: ['summer']};
  await act(() => shown.current.saveFavorite('0123', changes));
  expect(shown.current.favorites).toMatchObject([
    {siteCodes: ['77'], count: 1},
    {siteCodes: ['9']},
    {siteCodes: ['77', '0123'], count: 2},
  ]);

  siteCodesByUser.anna.winter = ['88'];
  respond({data: [{id: 'winter', siteCodes: []}]});
  await waitForFavorite('88');
  expect(shown.current.isFavorite('77')).toBe(false);
});

it('fetches lists again that were not on screen during a change', async () => {
  const {signIn, shown, waitForFavorite} = open();
  await waitForFavorite('77');
  signIn('ben');
  await waitForFavorite('5');
  await act(async () => shown.current.revalidateFavorites());
  siteCodesByUser.anna.winter = ['88'];
  signIn('anna');
  await waitForFavorite('88');
  expect(shown.current.isFavorite('5')).toBe(false);
});

it('opens the picker with the ids of the lists that contain the site', async () => {
  const {shown, waitForFavorite} = open();
  await waitForFavorite('77');
  shown.current.openFavoritePicker(77);
  shown.current.openFavoritePicker('');
  expect(mockNavigate.mock.calls).toEqual([
    ['favoriteListPickerScreen', {sitecode: '77', favListIds: ['summer', 'winter']}],
  ]);
});

it('asks travellers without an account to sign in first', () => {
  const {dispatch, show} = testHook([], {}, useFavorites);
  dispatch(updateUser({uid: 'x', isAnonymous: true, email: null, displayName: null}));
  show().current.openFavoritePicker(77);
  expect(mockNavigate.mock.calls).toEqual([['onboardingScreen']]);
});

it('shows in a toast whether a change was saved', async () => {
  const {shown, waitForFavorite} = open();
  await waitForFavorite('77');
  const changes = {toAddTo: ['winter'], toRemoveFrom: ['summer']};
  await act(() => shown.current.saveFavorite('5', changes));
  expect(mockLogEvent.mock.calls.map(([{name}]) => name)).toHaveLength(2);
  expect(toast.show).toHaveBeenLastCalledWith(
    expect.objectContaining({text1: 'favorites.site.updated'}),
  );

  jest.spyOn(console, 'error').mockImplementation();
  // The service may have made the change although the request failed.
  siteCodesByUser.anna.winter = ['88'];
  jest
    .mocked(postV1MeFavoritesLocationsLocationBySiteCode)
    .mockResolvedValueOnce({error: {}} as never);
  await act(() => shown.current.saveFavorite('5', changes));
  expect(mockLogEvent).toHaveBeenCalledTimes(2);
  await waitForFavorite('88');
  expect(toast.show).toHaveBeenLastCalledWith({type: 'error', text1: 'auth.error.genericError'});

  const isFull = {errors: [{code: 2002, message: '1000 locations are the most'}]};
  jest
    .mocked(postV1MeFavoritesLocationsLocationBySiteCode)
    .mockResolvedValueOnce({error: isFull} as never);
  await act(() => shown.current.saveFavorite('5', changes));
  expect(mockLogEvent).toHaveBeenLastCalledWith('max_reached_for_list');
  const text2 = 'favorites.list.error.max-favorites-reached';
  expect(toast.show).toHaveBeenLastCalledWith({type: 'error', text2, autoHide: true});
});
