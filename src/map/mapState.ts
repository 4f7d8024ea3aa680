import type {LocationMapCluster} from '@/api/search/types.gen';

/** What kind of map a screen shows. */
export const MapMode = {
  LOCATION: 'LOCATION_MAP_MODE',
  FAVOURITE: 'FAVOURITE_MAP_MODE',
  ROUTE: 'ROUTE_MAP_MODE',
  ROUTEPLANNER: 'ROUTEPLANNER_MAP_MODE',
  SHOWONMAP: 'SHOW_ON_MAP_MODE',
} as const;
export type MapMode = (typeof MapMode)[keyof typeof MapMode];

export const MapStyle = {
  STANDARD: 'standard',
  SATELLITE: 'hybrid',
  /** No base map: only the tiles of downloaded countries. */
  NONE: 'none',
} as const;
export type MapStyle = (typeof MapStyle)[keyof typeof MapStyle];

/** What shows until there is a map, and where it has nothing to draw. */
export const MAP_GROUND = '#f7f5ef';

export type Coordinate = {latitude: number; longitude: number};

/** A part of the map: its centre and its size, in degrees. */
export type MapRegion = {
  latitude: number;
  longitude: number;
  latitudeDelta: number;
  longitudeDelta: number;
};

export type MarkerId = string | number;

export type MarkerItem = Coordinate & {
  /** Text says what it stands for, such as "poi-12", "sight-3" or "route-7-start". */
  id: MarkerId;
  /** A kind of location, "sight", "route-start" or "route-end"; others get a plain pin. */
  type?: string;
  /** Level of the listing, see `SUBSCRIPTION`. */
  subscriptionLevel?: number;
  isFavorite?: boolean;
};

/** In every style of the map. Lines and areas lie `below` it, so that names stay readable. */
export const LOWEST_NAME_LAYER = 'place';

export type ClusterItem = LocationMapCluster;

export type ZoomRequest = {coordinate: Coordinate; zoomLevel: number; animated?: boolean};

/** In points. */
export type EdgePadding = {top: number; right: number; bottom: number; left: number};

export type FitRequest = {
  coordinates: readonly Coordinate[];
  /** Without it the map's own padding counts. */
  edgePadding?: EdgePadding;
  animated: boolean;
};

/** What a map and its screen share. Every new value counts as a change, whatever its content. */
export type MapFields = {
  markers: readonly MarkerItem[];
  clusters: readonly ClusterItem[];
  /** Camera requests stay after they were carried out; a new object is a new request. */
  fitToCoordinates: FitRequest | undefined;
  zoomToCoordinate: ZoomRequest | undefined;
  /** As the map last reported it: absent until there is a map. */
  zoomLevel: number | undefined;
  region: MapRegion | undefined;
  selectedMarkerId: MarkerId | undefined;
  mapStyle: MapStyle;
  /** Whether the traveller has moved the map by hand. */
  userInteracted: boolean;
};

export const initialFields: MapFields = {
  markers: [],
  clusters: [],
  fitToCoordinates: undefined,
  zoomToCoordinate: undefined,
  zoomLevel: undefined,
  region: undefined,
  selectedMarkerId: undefined,
  mapStyle: MapStyle.STANDARD,
  userInteracted: false,
};
