import type {BoundingBox, LatLng} from '@/api/search/types.gen';
import {TYPES} from '@/core/constants';
import {mercatorY, centerOf} from '@/platform/map/mercator';
import type {Coordinate, MapRegion} from './mapState';

/** The zoom that shows a traveller's surroundings, and the default until a map reports its own. */
export const USER_ZOOM_LEVEL = 12;

/** The id and the type of the traveller's position among the places that can be picked. */
export const USER_LOCATION = 'user-location';

/** The format of the search service. */
export type CornerBoundingBox = {
  topleft_lat: number;
  topleft_lon: number;
  bottomright_lat: number;
  bottomright_lon: number;
};

/** The format of clusterers and cameras. */
export type ArrayBoundingBox = [west: number, south: number, east: number, north: number];

/** Drops all members but the coordinates. */
export const pickCoordinate = ({latitude, longitude}: Coordinate): Coordinate => ({
  latitude,
  longitude,
});

/** Where a list searches: in a box, or around a point. */
export type LocationSearchParams =
  | {boundingBox?: CornerBoundingBox}
  | {latitude: number; longitude: number; distance: string};

/** The fields of a suggestion that tell the position and size of a place. */
export type SearchedPlace = {
  type?: string;
  location?: LatLng | null;
  boundingBox?: BoundingBox | null;
};

/** The visible part of the map. */
export const regionToBoundingBoxObj = ({
  latitude,
  longitude,
  latitudeDelta,
  longitudeDelta,
}: MapRegion): CornerBoundingBox => ({
  topleft_lat: latitude + latitudeDelta / 2,
  topleft_lon: longitude - longitudeDelta / 2,
  bottomright_lat: latitude - latitudeDelta / 2,
  bottomright_lon: longitude + longitudeDelta / 2,
});

/** The point in the middle of the screen. Maps stretch the half that is nearer to a pole. */
export const getScreenCentre = ({latitude, longitude, latitudeDelta}: MapRegion): Coordinate => {
  const [south, north] = [latitude - latitudeDelta / 2, latitude + latitudeDelta / 2];
  return {latitude: centerOf([longitude, south, longitude, north])[1], longitude};
};

/** Twice as wide and high as what the map shows, so that clusters are there before they scroll in. */
export const regionToBoundingBox = ({
  latitude,
  longitude,
  latitudeDelta,
  longitudeDelta,
}: MapRegion): ArrayBoundingBox => {
  // A map across the date line reports a negative width.
  const width = ((longitudeDelta % 360) + 360) % 360;
  return [longitude - width, latitude - latitudeDelta, longitude + width, latitude + latitudeDelta];
};

/** Uses `toFixed`, because `Math.round(value * 100) / 100` would turn 4.005 into 4.01. */
export const reducePrecision = (value: number, decimals = 2) => Number(value.toFixed(decimals));

const SMALL_BOX_HEIGHT = 0.025;

/** Rounded, so that neighbouring regions share a response. Small boxes keep more decimals. */
export const reducePrecisionOfBoundingBox = (
  {topleft_lat, topleft_lon, bottomright_lat, bottomright_lon}: CornerBoundingBox,
  decimals = 2,
): CornerBoundingBox => {
  const isSmall = Math.abs(bottomright_lat - topleft_lat) < SMALL_BOX_HEIGHT;
  const round = (value: number) => reducePrecision(value, isSmall ? 4 : decimals);
  return {
    topleft_lat: round(topleft_lat),
    topleft_lon: round(topleft_lon),
    bottomright_lat: round(bottomright_lat),
    bottomright_lon: round(bottomright_lon),
  };
};

type FitOptions = {width: number; height: number; minZoom?: number; maxZoom?: number};

/** The closest whole zoom at which a map of this size, in points, shows the whole box. */
export const getZoomFromBoundingBox = (
  [west, south, east, north]: ArrayBoundingBox,
  {width, height, minZoom = 1, maxZoom = 16}: FitOptions,
) => {
  const worldSize = TILE_SIZE * 2 ** maxZoom;
  const boxWidth = ((east - west) / 360) * worldSize;
  const boxHeight = (mercatorY(north) - mercatorY(south)) * worldSize;
  const zoom = maxZoom - Math.log2(Math.max(boxWidth / width, boxHeight / height));
  return Math.min(maxZoom, Math.max(minZoom, Math.floor(zoom)));
};

const TILE_SIZE = 256;

/** Converts a marker to the format of the clustering library. */
export const markerToGeoJSONFeature = <Marker extends {latitude: number; longitude: number}>(
  marker: Marker,
): GeoJSON.Feature<GeoJSON.Point, {point_count: 0; marker: Marker}> => ({
  type: 'Feature',
  geometry: {type: 'Point', coordinates: [marker.longitude, marker.latitude]},
  properties: {point_count: 0, marker},
});

type Extent = {zoomLevel: number; distance: string};

const extents: Partial<Record<string, Extent>> = {
  [TYPES.CITY]: {zoomLevel: 11, distance: '15km'},
  [TYPES.REGION]: {zoomLevel: 10, distance: '50km'},
  [TYPES.COUNTRY]: {zoomLevel: 7, distance: '350km'},
  [USER_LOCATION]: {zoomLevel: USER_ZOOM_LEVEL, distance: '15km'},
};
const defaultExtent: Extent = {zoomLevel: 14, distance: '15km'};
const getExtent = (type = '') => extents[type] ?? defaultExtent;

/** The zoom at which the map shows a place that was searched or picked. */
export const getZoomlevel = (type?: string) => getExtent(type).zoomLevel;

/** The search radius around the centre of a type of place. */
export const getDistance = (type?: string) => getExtent(type).distance;

/** The place's box, else the surroundings of its centre. Without a place, the visible map. */
export const getSearchParamsFromLocation = (
  place?: SearchedPlace | null,
  region?: MapRegion | null,
  ignorePlace = false,
): LocationSearchParams => {
  if (place?.boundingBox && !ignorePlace) {
    const {top_left, bottom_right} = place.boundingBox;
    return {
      boundingBox: {
        topleft_lat: top_left.lat,
        topleft_lon: top_left.lon,
        bottomright_lat: bottom_right.lat,
        bottomright_lon: bottom_right.lon,
      },
    };
  }
  if (!place?.location || ignorePlace) {
    return {boundingBox: region ? regionToBoundingBoxObj(region) : undefined};
  }
  const {lat, lon} = place.location;
  return {latitude: lat, longitude: lon, distance: getDistance(place.type)};
};
