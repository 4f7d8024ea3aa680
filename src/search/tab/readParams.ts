import {safeDecodeURIComponent} from '@/core/safeDecodeURIComponent';
import {createFilterArray} from '../data/filterSets';
import {parseInitialFiltersValuesFromUrlQuery} from '../filterQuery';
import type {SearchPageParams} from '../searchPageParams';
import {SORT_TYPES, type SortType} from '../sortOptions';

/** Accepts a number or a numeric string. Returns undefined for everything else, and for 0. */
export const readNumber = (value?: string | number) => Number(value) || undefined;

/** Where the map moves to. Undefined unless both coordinates are given and exist on Earth. */
export const readCentre = ({lat, lon}: SearchPageParams) => {
  const [latitude, longitude] = [readNumber(lat), readNumber(lon)];
  if (!latitude || !longitude) return undefined;
  // The map throws an error for other latitudes.
  const exists = Math.abs(latitude) <= 90 && Math.abs(longitude) <= 180;
  return exists ? {latitude, longitude} : undefined;
};

/** The corners of the area to show. Undefined unless both are given. */
export const readCorners = ({boundingBox}: SearchPageParams) => {
  const corners = [boundingBox?.top_left, boundingBox?.bottom_right];
  return corners.every((corner) => corner !== undefined)
    ? corners.map(({lat, lon}) => ({latitude: Number(lat) || 0, longitude: Number(lon) || 0}))
    : undefined;
};

/**
 * The filters among the parameters, and those in their `filters` record. Of several values for one
 * field, such as two types of sites, only the last one counts, as in the search.
 */
export const readFilters = (params: SearchPageParams) => {
  const entries = Object.entries({...params, ...params.filters})
    .filter(([name]) => name.startsWith('filters.'))
    .map(([name, text]) => [name, typeof text === 'string' ? safeDecodeURIComponent(text) : text]);
  return createFilterArray(parseInitialFiltersValuesFromUrlQuery(Object.fromEntries(entries)));
};

/** The initial sort order. */
export const readSort = ({sort}: SearchPageParams): SortType => {
  const name = String(sort).toUpperCase();
  return name in SORT_TYPES ? (name as SortType) : 'RELEVANCE';
};
