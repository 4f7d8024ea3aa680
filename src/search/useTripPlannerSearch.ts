import {useMemo} from 'react';
import {POI_TYPES} from '@/core/constants';
import {useFiltersWithDatesAndPets} from './data/useFiltersWithDatesAndPets';
import type {FilterSet} from './filters';
import {ROUTEPLANNER_FILTER} from './filtersSlice';
import type {SearchOptions} from './searchDriver';
import {useSearchSuggestions} from './searchHooks';
import {useFilters} from './useFilters';

/** The trip planner's filters. `fixedFilters` also limits the search to sites along the route. */
export function useTripPlannerFilters(polygons: readonly unknown[]) {
  const {filters, setFilters} = useFilters(ROUTEPLANNER_FILTER);
  const filtersWithTravelData = useFiltersWithDatesAndPets(filters);
  const fixedFilters = useMemo<FilterSet>(
    () => [
      ...filtersWithTravelData,
      ...(polygons.length ? [{field: 'polygons', value: polygons}] : []),
      ...activeSitesFilters,
    ],
    [filtersWithTravelData, polygons],
  );
  return {fixedFilters, filters, setFilters};
}

/** The first sites along a route. One page is enough: a map can't show more of them. */
export function useTripPlannerData(filters: FilterSet, options: Omit<SearchOptions, 'fields'>) {
  const [suggestions, suggestionsCount, isLoading, error] = useSearchSuggestions(
    filters,
    options,
    firstPage,
  );
  return {suggestions, suggestionsCount, isLoading, error};
}

const firstPage = {from: 0, size: 500};

const activeSitesFilters: FilterSet = [
  {field: 'type', value: 'poi'},
  {
    field: 'filters.poiType',
    value: [POI_TYPES.CAMPING, POI_TYPES.CAMPERSPOT, POI_TYPES.SERVICESPOT],
  },
  {field: 'filters.status', value: ['active', 'new', 'imported']},
];
