import {act, renderHook, waitFor} from '@testing-library/react-native';
import {removeText, setText} from '@/core/asyncStore';
import {plain} from '@/platform/settings';
import {SAVED_FILTERS_KEY, useSavedFilters} from './useSavedFilters';
import {SAVED_ITEMS_KEY, useSearchHistory} from './useSearchHistory';

const openHistory = () => renderHook(() => useSearchHistory<{id: string | number}>()).result;
const openSavedFilters = () => renderHook(() => useSavedFilters()).result;
const items = (...ids: (string | number)[]) => ids.map((id) => ({id}));

beforeEach(() => Promise.all([removeText(SAVED_ITEMS_KEY), removeText(SAVED_FILTERS_KEY)]));
afterEach(() => jest.restoreAllMocks());

it.each([
  ['the eleventh pushes out the oldest', 11, [11, 1, 2, 3, 4, 5, 6, 7, 8, 9]],
  ['a known one moves to the front', 10, [10, 1, 2, 3, 4, 5, 6, 7, 8, 9]],
  ['a text is another id than a number', '1', ['1', 1, 2, 3, 4, 5, 6, 7, 8, 9]],
])('keeps ten searches, newest first: %s', async (_, id, ids) => {
  await setText(SAVED_ITEMS_KEY, JSON.stringify(items(1, 2, 3, 4, 5, 6, 7, 8, 9, 10)));
  const history = openHistory();
  await act(() => history.current.saveItem({id}));
  expect(history.current.searchHistoryItems).toEqual(items(...ids));
});

it('loses nothing that two screens save at once, or before they have loaded', async () => {
  await setText(SAVED_FILTERS_KEY, JSON.stringify(['old']));
  const [first, second] = [openSavedFilters(), openSavedFilters()];
  await act(() =>
    Promise.all([
      first.current.saveFilter('a'),
      second.current.saveFilter('b'),
      first.current.saveFilter('a'),
    ]),
  );
  const later = openSavedFilters();
  await waitFor(() => expect(later.current.savedFilters).toEqual(['old', 'a', 'b', 'a']));
  await act(() => later.current.removeFilter('a'));
  expect(later.current.savedFilters).toEqual(['old', 'b']);
  await act(() => later.current.clearFilters());
  expect(later.current.savedFilters).toEqual([]);
});

it('logs what cannot be read, and saves all the same', async () => {
  const error = jest.spyOn(console, 'error').mockImplementation();
  await setText(SAVED_FILTERS_KEY, '[broken');
  const saved = openSavedFilters();
  await waitFor(() =>
    expect(error).toHaveBeenCalledWith('Failed to load saved filters:', expect.anything()),
  );
  await act(() => saved.current.saveFilter('a'));
  expect(saved.current.savedFilters).toEqual(['a']);
});

it('keeps the list as it was when the phone refuses to store it', async () => {
  const error = jest.spyOn(console, 'error').mockImplementation();
  const history = openHistory();
  await act(() => history.current.saveItem({id: 1}));
  jest.spyOn(plain, 'update').mockRejectedValue(new Error('full'));
  await act(() => history.current.saveItem({id: 2}));
  expect(history.current.searchHistoryItems).toEqual(items(1));
  expect(error).toHaveBeenCalledWith('Failed to save search history item:', new Error('full'));
});
