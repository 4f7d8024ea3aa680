import {useCallback} from 'react';
import {useStore} from 'react-redux';
import type {RootState} from '@/core/store/draftReducer';
import {useDispatch, useSelectorWithProps} from '@/core/store/hooks';
import type {MapRegion} from '@/map/mapState';
import type {FilterSet, FilterValue} from './filters';
import {Actions, Selectors} from './filtersSlice';
import {handleChangeFilters} from './handleChangeFilters';

/**
 * The filters of one screen. `setFilters` can also change those of another screen. `toggleFilter`
 * returns the new set. It reads the latest state, so that two quick presses both count.
 */
export function useFilters(key: string) {
  const dispatch = useDispatch();
  const filters = useSelectorWithProps(Selectors.getScreenFilters, {key}, [key]);
  const setFilters = useCallback(
    (next: FilterSet, otherKey = key) => void dispatch(Actions.setFilters(otherKey, next)),
    [dispatch, key],
  );
  const store = useStore<RootState>();
  const toggleFilter = useCallback(
    (filter: FilterValue) => {
      const latest = Selectors.getScreenFilters(store.getState(), {key});
      const next = handleChangeFilters(filter, latest);
      setFilters(next);
      return next;
    },
    [store, key, setFilters],
  );
  return {filters, setFilters, toggleFilter};
}

/**
 * @unused so far: the search tab passes the visible part of the map to `useSearchResultsMap`. This
 * hook stores it as a filter.
 */
export function useRegionFilters(key: string) {
  const dispatch = useDispatch();
  const regionFilters = useSelectorWithProps(Selectors.getRegionFilters, {key}, [key]);
  const updateFiltersRegion = useCallback(
    (region: MapRegion, otherKey = key) =>
      void dispatch(Actions.updateFiltersRegion(otherKey, region)),
    [dispatch, key],
  );
  const clearRegionFilters = useCallback(
    () => void dispatch(Actions.updateFiltersRegion(key)),
    [dispatch, key],
  );
  return {regionFilters, updateFiltersRegion, clearRegionFilters};
}
