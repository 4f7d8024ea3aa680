import type {Camera, LngLat, Region} from '@/platform/map/types';
import type {Coordinate, MapRegion} from '../mapState';

/** Our zoom levels count the world as 256 points wide at 0, those of map styles as 512. */
export const toStyleZoom = (zoomLevel: number) => zoomLevel - 1;
export const toZoomLevel = (zoom: number) => zoom + 1;

export const toLngLat = ({latitude, longitude}: Coordinate): LngLat => [longitude, latitude];
export const toCoordinate = ([longitude, latitude]: LngLat): Coordinate => ({latitude, longitude});

export const toCamera = (coordinate: Coordinate, zoomLevel: number): Camera => ({
  center: toLngLat(coordinate),
  zoom: toStyleZoom(zoomLevel),
});

export const toMapRegion = ({center, bounds: [west, south, east, north]}: Region): MapRegion => ({
  ...toCoordinate(center),
  latitudeDelta: north - south,
  longitudeDelta: east - west,
});
