import {isAbout} from './data/filterSets';
import {FiltersFieldTypes, type FilterSet, type FilterValue} from './filters';

/**
 * What choosing a value on a control does to a filter set: it replaces the control's former value
 * at the end of the set, and choosing the same value again takes it away. "No preference" stays in
 * the set as an entry without a value, but for the travel period.
 */
export const handleChangeFilters = (
  filter: FilterValue,
  list: FilterSet | null | undefined,
): FilterSet => {
  // Parameters of a route can be anything after a link.
  if (!Array.isArray(list)) return [];
  const filters: FilterSet = list;
  const isSame = isAbout(filter);
  const found = filters.find(isSame);
  const others = filters.filter((entry) => !isSame(entry));
  const next = found && found.value === filter.value ? others : [...others, filter];
  return next.filter(({field, value}) => field !== FiltersFieldTypes.DATE || value);
};

/** How reports tell that a filter was chosen, from the set that it led to. */
export const describeChange = (filter: FilterValue, next: FilterSet) => ({
  isOn: next.includes(filter),
  type: filter.property ?? filter.field,
  value: filter.value,
});
