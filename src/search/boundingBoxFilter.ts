import type {CompassBoundingBox, FilterValue} from './filters';

/** A part of the map: its centre and its size, in degrees. */
export type MapRegion = {
  latitude: number;
  longitude: number;
  latitudeDelta: number;
  longitudeDelta: number;
};

/** Sites in this part of the map. */
export const getBoundingBoxFilter = ({
  latitude,
  longitude,
  latitudeDelta,
  longitudeDelta,
}: MapRegion): FilterValue & {value: CompassBoundingBox} => ({
  field: 'boundingBox',
  value: {
    north: latitude + latitudeDelta / 2,
    west: longitude - longitudeDelta / 2,
    south: latitude - latitudeDelta / 2,
    east: longitude + longitudeDelta / 2,
  },
});
