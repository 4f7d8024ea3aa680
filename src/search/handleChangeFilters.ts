import {matchesField} from './data/filterSets';
import {FiltersFieldTypes, type FilterSet, type FilterValue} from './filters';

/**
 * Applies the choice on a filter control to a filter set. A new value replaces the old one and
 * moves to the end; choosing the same value again removes it. "No preference" stays in the set as
 * an entry without a value, but not for the travel period.
 */
export const handleChangeFilters = (
  filter: FilterValue,
  list: FilterSet | null | undefined,
): FilterSet => {
  // Parameters of a route can be anything after a link.
  if (!Array.isArray(list)) return [];
  const filters: FilterSet = list;
  const hasSameField = matchesField(filter);
  const previous = filters.find(hasSameField);
  const others = filters.filter((entry) => !hasSameField(entry));
  const next = previous && previous.value === filter.value ? others : [...others, filter];
  return next.filter(({field, value}) => field !== FiltersFieldTypes.DATE || value);
};

/** The analytics parameters for a changed filter. `next` is the set after the change. */
export const getFilterChangeEventData = (filter: FilterValue, next: FilterSet) => ({
  isOn: next.includes(filter),
  type: filter.property ?? filter.field,
  value: filter.value,
});
