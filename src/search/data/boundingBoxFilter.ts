import {regionToBoundingBoxObj, type CornerBoundingBox} from '@/map/geometry';
import type {MapRegion} from '@/map/mapState';
import type {CompassBoundingBox, FilterValue} from '../filters';

/** Sites in this part of the map. */
export const getBoundingBoxFilter = (region: MapRegion) =>
  toBoxFilter(regionToBoundingBoxObj(region));

export const toBoxFilter = ({
  topleft_lat: north,
  topleft_lon: west,
  bottomright_lat: south,
  bottomright_lon: east,
}: CornerBoundingBox): FilterValue & {value: CompassBoundingBox} => ({
  field: 'boundingBox',
  value: {north, west, south, east},
});
