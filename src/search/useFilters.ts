import {useCallback} from 'react';
import {useDispatch, useSelectorWithProps} from '@/core/store/hooks';
import type {MapRegion} from './boundingBoxFilter';
import type {FilterSet} from './filters';
import {Actions, Selectors} from './filtersSlice';

/** The filters of one screen. The setter can also write those of another one. */
export function useFilters(key: string) {
  const dispatch = useDispatch();
  const filters = useSelectorWithProps(Selectors.getScreenFilters, {key}, [key]);
  const setFilters = useCallback(
    (next: FilterSet, otherKey = key) => void dispatch(Actions.setFilters(otherKey, next)),
    [dispatch, key],
  );
  return {filters, setFilters};
}

/** The part of the map that one screen searches in, as a filter. */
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
