import type {Camera, LngLat, Region} from '@/platform/map/types';
import type {Coordinate, MapRegion} from '../mapState';

/** At zoom 0 the world is 256 points wide in our levels, but 512 in those of map styles. */
export const toStyleZoom = (zoomLevel: number) => zoomLevel - 1;
export const toZoomLevel = (zoom: number) => zoom + 1;

export const toLngLat = ({latitude, longitude}: Coordinate): LngLat => [longitude, latitude];
export const toCoordinate = ([longitude, latitude]: LngLat): Coordinate => ({latitude, longitude});

export const toCamera = (coordinate: Coordinate, zoomLevel: number): Camera => ({
  center: toLngLat(coordinate),
  zoom: toStyleZoom(zoomLevel),
});

export const toMapRegion = ({
  center: [longitude],
  bounds: [west, south, east, north],
}: Region): MapRegion => ({
  latitude: (south + north) / 2,
  longitude,
  latitudeDelta: north - south,
  longitudeDelta: east - west,
});
