import {act, renderHook, waitFor} from '@testing-library/react-native';
import {removeItem, SAVED_FILTERS_KEY, SEARCH_HISTORY_KEY, setItem} from '@/core/storage';
import {plainStorage} from '@/platform/settings';
import {useSavedFilters} from './useSavedFilters';
import {useSearchHistory} from './useSearchHistory';

const openHistory = () => renderHook(() => useSearchHistory<{id: string | number}>()).result;
const openSavedFilters = () => renderHook(() => useSavedFilters()).result;
const items = (...ids: (string | number)[]) => ids.map((id) => ({id}));

beforeEach(() => Promise.all([removeItem(SEARCH_HISTORY_KEY), removeItem(SAVED_FILTERS_KEY)]));
afterEach(() => jest.restoreAllMocks());

it.each([
  ['the eleventh replaces the oldest', 11, [11, 1, 2, 3, 4, 5, 6, 7, 8, 9]],
  ['a repeated one moves to the front', 10, [10, 1, 2, 3, 4, 5, 6, 7, 8, 9]],
  ['the ids "1" and 1 are different', '1', ['1', 1, 2, 3, 4, 5, 6, 7, 8, 9]],
])('stores the ten newest searches, newest first: %s', async (_, id, ids) => {
  await setItem(SEARCH_HISTORY_KEY, JSON.stringify(items(1, 2, 3, 4, 5, 6, 7, 8, 9, 10)));
  const history = openHistory();
  await act(() => history.current.saveItem({id}));
  expect(history.current.searchHistoryItems).toEqual(items(...ids));
});

it('saves all changes that two screens make at the same time or before they have loaded', async () => {
  await setItem(SAVED_FILTERS_KEY, JSON.stringify(['old']));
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

it('logs an error if the stored list is unreadable, and can still save', async () => {
  const error = jest.spyOn(console, 'error').mockImplementation();
  await setItem(SAVED_FILTERS_KEY, '[broken');
  const saved = openSavedFilters();
  await waitFor(() =>
    expect(error).toHaveBeenCalledWith('Failed to load saved filters:', expect.anything()),
  );
  await act(() => saved.current.saveFilter('a'));
  expect(saved.current.savedFilters).toEqual(['a']);
});

it('keeps the previous list if saving fails', async () => {
  const error = jest.spyOn(console, 'error').mockImplementation();
  const history = openHistory();
  await act(() => history.current.saveItem({id: 1}));
  jest.spyOn(plainStorage, 'update').mockRejectedValue(new Error('full'));
  await act(() => history.current.saveItem({id: 2}));
  expect(history.current.searchHistoryItems).toEqual(items(1));
  expect(error).toHaveBeenCalledWith('Failed to save search history item:', new Error('full'));
});
