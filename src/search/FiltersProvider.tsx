import {createContext, useContext, useRef, type ReactNode} from 'react';
import {useIsomorphicLayoutEffect} from '@/core/hooks/useIsomorphicLayoutEffect';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {TravelPeriodContext} from '@/locations/prices/travelPeriod';
import {matchesField, safeSelectFilter} from './data/filterSets';
import {FiltersFieldTypes, type FilterContent, type FilterSet} from './filters';

/** What a control calls when the traveller changes its filter. */
export type ChangeFilter = (
  field: string,
  value?: FilterContent,
  type?: string,
  property?: string,
) => void;

const noFilters: FilterSet = [];
const FilterValuesContext = createContext(noFilters);
const FilterOnChangeContext = createContext<ChangeFilter>(() => {});

type Props = {
  values?: FilterSet;
  /** Gets the whole set after each change. */
  onChange?: (filters: FilterSet) => void;
  children?: ReactNode;
};

/** Shares one filter set with the controls below, and its travel period with the cards. */
export function FiltersProvider({values = noFilters, onChange, children}: Props) {
  // Several changes before the owner renders again build on one another.
  const latest = useRef(values);
  useIsomorphicLayoutEffect(() => {
    latest.current = values;
  });
  const change: ChangeFilter = useStableCallback((field, value, _type, property) => {
    latest.current = safeSelectFilter({field, value, property}, latest.current);
    onChange?.(latest.current);
  });
  return (
    <FilterValuesContext value={values}>
      <FilterOnChangeContext value={change}>
        <TravelPeriodContext value={findValue(values, FiltersFieldTypes.DATE)}>
          {children}
        </TravelPeriodContext>
      </FilterOnChangeContext>
    </FilterValuesContext>
  );
}

const useFiltersValues = () => useContext(FilterValuesContext);
/** @unused */
export const useFiltersOnChange = () => useContext(FilterOnChangeContext);

/** @unused so far. The value that the surrounding filters have for a field. */
export const useFiltersValue = (field: string, property?: string) =>
  findValue(useFiltersValues(), field, property);

const findValue = (filters: FilterSet, field: string, property?: string) =>
  filters.find(matchesField({field, property}))?.value;
