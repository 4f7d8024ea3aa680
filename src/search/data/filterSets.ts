import type {FilterSet, FilterValue} from '../filters';

const PROPERTIES = 'filters.properties';

/**
 * Adds, replaces or removes one filter. The same value, false or no value removes it; another value
 * replaces it and moves it to the end. Lists are compared by reference.
 */
export const safeSelectFilter = (entry: FilterValue, filters: FilterSet): FilterSet => {
  const previous = filters.find(matchesField(entry));
  if (!previous) return [...filters, entry];
  const others = filters.filter((other) => !isShallowEqual(other, previous));
  const isSwitchedOff = [previous.value, false, undefined, null].includes(entry.value);
  return isSwitchedOff ? others : [...others, entry];
};

/** Matches the conditions on the same field, and the same property if it has one. */
export const matchesField =
  ({field, property}: Pick<FilterValue, 'field' | 'property'>) =>
  (entry: FilterValue) =>
    entry.field === field && entry.property === property;

/** Every condition on a property, then the last one on each other field. */
export const createFilterArray = (filters: FilterSet): FilterSet => {
  const isProperty = ({field}: FilterValue) => field === PROPERTIES;
  const isLast = ({field}: FilterValue, place: number) =>
    filters.findLastIndex((other) => other.field === field) === place;
  return [
    ...filters.filter(isProperty),
    ...filters.filter((entry, place) => !isProperty(entry) && isLast(entry, place)),
  ];
};

/** @unused so far. The fields that were removed. Empty unless `next` is shorter than `previous`. */
export const getFiltersAttributesToRemove = (previous: FilterSet, next: FilterSet) => {
  if (next.length >= previous.length) return [];
  const kept = new Set(next.map(({field}) => field));
  return previous.map(({field}) => field).filter((field) => !kept.has(field));
};

/** @unused so far. The number of filters, without the one for the visible part of the map. */
export const getFilterCountByFilterValues = (filters: FilterSet = []) =>
  filters.filter(({field}) => field !== 'boundingBox').length;

const isShallowEqual = (a: FilterValue, b: FilterValue) => {
  const names = new Set([...Object.keys(a), ...Object.keys(b)]) as Set<keyof FilterValue>;
  return [...names].every((name) => a[name] === b[name]);
};
