import {useCallback} from 'react';
import {useStoredList} from './useStoredList';

export const SAVED_ITEMS_KEY = 'SAVED_ITEMS_KEY';
const MAX_ITEMS = 10;

/** The locations and places that the traveller picked on the search screen, newest first. */
export function useSearchHistory<Item extends {id: string | number}>() {
  const {items, change, clear} = useStoredList<Item>(
    SAVED_ITEMS_KEY,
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
