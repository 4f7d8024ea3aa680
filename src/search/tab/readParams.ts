import {decodeText} from '@/core/decodeText';
import {parseInitialFiltersValuesFromUrlQuery} from '../filterQuery';
import type {SearchPageParams} from '../searchPageParams';
import {SORT_TYPES, type SortType} from '../sortOptions';

/** A number or its text. What is none, and 0, count as absent. */
export const readNumber = (value?: string | number) => Number(value) || undefined;

/** Where the camera goes; a link may say it only in part. */
export const readCentre = ({lat, lon}: SearchPageParams) => {
  const [latitude, longitude] = [readNumber(lat), readNumber(lon)];
  return latitude && longitude ? {latitude, longitude} : undefined;
};

/** The corners that the camera is to fit, if there are both. */
export const readCorners = ({boundingBox}: SearchPageParams) => {
  const corners = [boundingBox?.top_left, boundingBox?.bottom_right];
  return corners.every((corner) => corner !== undefined)
    ? corners.map(({lat, lon}) => ({latitude: Number(lat) || 0, longitude: Number(lon) || 0}))
    : undefined;
};

/** The filters among the parameters, and those in their `filters` record. */
export const readFilters = (params: SearchPageParams) => {
  const entries = Object.entries({...params, ...params.filters})
    .filter(([name]) => name.startsWith('filters.'))
    .map(([name, text]) => [name, typeof text === 'string' ? decodeText(text) : text]);
  return parseInitialFiltersValuesFromUrlQuery(Object.fromEntries(entries));
};

/** The order of the first list. */
export const readSort = ({sort}: SearchPageParams): SortType => {
  const name = String(sort).toUpperCase();
  return name in SORT_TYPES ? (name as SortType) : 'RELEVANCE';
};
