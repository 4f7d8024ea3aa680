import type {ReactNode} from 'react';
import {useFiltersWithTravelDates} from './data/useFiltersWithTravelDates';
import {FiltersProvider} from './FiltersProvider';
import {GLOBAL_FILTER} from './filtersSlice';
import {useFilters} from './useFilters';

type Props = {
  /** The key of the filters to use, such as `JOURNEY_FILTER`. */
  filterkey?: string;
  children: ReactNode;
};

/** Wraps cards of results, so that they show prices and openings for the chosen period. */
export function ResultFiltersProvider({filterkey = GLOBAL_FILTER, children}: Props) {
  const {filters} = useFilters(filterkey);
  return <FiltersProvider values={useFiltersWithTravelDates(filters)}>{children}</FiltersProvider>;
}
