import {useCallback} from 'react';
import {SAVED_FILTERS_KEY} from '@/core/storage';
import {useStoredList} from './useStoredList';

/** Filter sets to apply again, oldest first, each as the JSON text of its entries. */
export function useSavedFilters() {
  const {items, change, clear} = useStoredList<string>(
    SAVED_FILTERS_KEY,
    'Failed to load saved filters:',
  );
  const saveFilter = useCallback(
    (filter: string) => change((stored) => [...stored, filter], 'Failed to save filter:'),
    [change],
  );
  const removeFilter = useCallback(
    (filter: string) =>
      change((stored) => stored.filter((other) => other !== filter), 'Failed to remove filter:'),
    [change],
  );
  const clearFilters = useCallback(() => clear('Failed to clear all filters:'), [clear]);
  return {savedFilters: items, saveFilter, removeFilter, clearFilters};
}
