import {
  reducePrecision,
  reducePrecisionOfBoundingBox,
  type LocationSearchParams,
} from '@/map/geometry';
import {toBoxFilter} from '../data/boundingBoxFilter';
import type {FilterValue} from '../filters';

/** False until the map has reported what it shows. */
export const isAreaKnown = (area: LocationSearchParams) =>
  'distance' in area || Boolean(area.boundingBox);

/** The area as parameters for the search service. */
export const toAreaQuery = (area: LocationSearchParams) =>
  'distance' in area
    ? {
        lat: reducePrecision(area.latitude),
        lon: reducePrecision(area.longitude),
        distance: area.distance,
      }
    : area.boundingBox && reducePrecisionOfBoundingBox(area.boundingBox);

/** The area as a filter for the offline search. */
export const toAreaFilter = (area: LocationSearchParams): FilterValue => {
  if ('distance' in area) {
    const {latitude: lat, longitude: lon, distance} = area;
    return {field: 'location', value: {lat, lon, distance}};
  }
  return toBoxFilter(area.boundingBox!);
};

export const getAreaCentre = (area: LocationSearchParams) => {
  if ('distance' in area) return {lat: area.latitude, lon: area.longitude};
  const {topleft_lat, topleft_lon, bottomright_lat, bottomright_lon} = area.boundingBox!;
  return {lat: (topleft_lat + bottomright_lat) / 2, lon: (topleft_lon + bottomright_lon) / 2};
};
