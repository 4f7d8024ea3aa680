import {useCallback} from 'react';
import {SEARCH_HISTORY_KEY} from '@/core/storage';
import {useStoredList} from './useStoredList';

const MAX_ITEMS = 10;

/** The locations and places that the traveller picked on the search screen, newest first. */
export function useSearchHistory<Item extends {id: string | number}>() {
  const {items, change, clear} = useStoredList<Item>(
    SEARCH_HISTORY_KEY,
    'Failed to load search history:',
  );
  const saveItem = useCallback(
    (item: Item) =>
      change(
        (stored) => [item, ...stored.filter(({id}) => id !== item.id)].slice(0, MAX_ITEMS),
        'Failed to save search history item:',
      ),
    [change],
  );
  const clearItems = useCallback(() => clear('Failed to clear search history:'), [clear]);
  return {searchHistoryItems: items, saveItem, clearItems};
}
