import type {FilterSet, FilterValue} from '../filters';

const PROPERTIES = 'filters.properties';

/**
 * Switches one condition: a new one is added, the same value or none takes it away, another value
 * replaces it at the end. Lists are the same only when they are one instance.
 */
export const safeSelectFilter = (entry: FilterValue, filters: FilterSet): FilterSet => {
  const found = filters.find(isAbout(entry));
  if (!found) return [...filters, entry];
  const others = filters.filter((other) => !isSame(other, found));
  const isSwitchedOff = [found.value, false, undefined, null].includes(entry.value);
  return isSwitchedOff ? others : [...others, entry];
};

/** Matches the conditions on the same field, and the same property if it has one. */
export const isAbout =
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

/** The fields that are gone from a set that has shrunk; an exchange counts as none. */
export const getFiltersAttributesToRemove = (previous: FilterSet, next: FilterSet) => {
  if (next.length >= previous.length) return [];
  const kept = new Set(next.map(({field}) => field));
  return previous.map(({field}) => field).filter((field) => !kept.has(field));
};

/** How many conditions the traveller chose: the part of the map on screen is none. */
export const getFilterCountByFilterValues = (filters: FilterSet = []) =>
  filters.filter(({field}) => field !== 'boundingBox').length;

const isSame = (a: FilterValue, b: FilterValue) => {
  const names = new Set([...Object.keys(a), ...Object.keys(b)]) as Set<keyof FilterValue>;
  return [...names].every((name) => a[name] === b[name]);
};
