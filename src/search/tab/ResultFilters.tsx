import type {ReactNode} from 'react';
import {useFiltersWithTravelDates} from '../data/useFiltersWithTravelDates';
import {FiltersProvider} from '../FiltersProvider';
import {GLOBAL_FILTER} from '../filtersSlice';
import {useFilters} from '../useFilters';

/** Stands around the cards of results: they say what is open, and for how much, in the chosen period. */
export function ResultFilters({children}: {children: ReactNode}) {
  const {filters} = useFilters(GLOBAL_FILTER);
  return <FiltersProvider values={useFiltersWithTravelDates(filters)}>{children}</FiltersProvider>;
}
