import type {ReactNode} from 'react';
import {useFiltersWithTravelDates} from './data/useFiltersWithTravelDates';
import {FiltersProvider} from './FiltersProvider';
import {GLOBAL_FILTER} from './filtersSlice';
import {useFilters} from './useFilters';

type Props = {
  /** Whose filters count. */
  filterkey?: string;
  children: ReactNode;
};

/** Stands around the cards of results: they say what is open, and for how much, in the chosen period. */
export function ResultFilters({filterkey = GLOBAL_FILTER, children}: Props) {
  const {filters} = useFilters(filterkey);
  return <FiltersProvider values={useFiltersWithTravelDates(filters)}>{children}</FiltersProvider>;
}
