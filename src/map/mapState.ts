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

/** The background colour until the map has loaded, and where it has no tiles. */
export const MAP_BACKGROUND_COLOR = '#f7f5ef';

export type Coordinate = {latitude: number; longitude: number};

/**
 * A part of the map: the point halfway between its edges, and its size, in degrees. The middle of
 * the screen is elsewhere: see `getScreenCentre`.
 */
export type MapRegion = {
  latitude: number;
  longitude: number;
  latitudeDelta: number;
  longitudeDelta: number;
};

export type MarkerId = string | number;

export type MarkerItem = Coordinate & {
  /** A string starts with the type of the marker: "poi-12", "sight-3", "route-7-start". */
  id: MarkerId;
  /** A kind of location, "sight", "route-start" or "route-end"; others get a plain pin. */
  type?: string;
  /** Level of the listing, see `SUBSCRIPTION`. */
  subscriptionLevel?: number;
  isFavorite?: boolean;
};

/** A layer of every map style. Lines and areas go `below` it, so that names stay readable. */
export const LOWEST_LABEL_LAYER = 'place';

type ClusterItem = LocationMapCluster;

type ZoomRequest = {coordinate: Coordinate; zoomLevel: number; animated?: boolean};

/** In points. */
export type EdgePadding = {top: number; right: number; bottom: number; left: number};

export type FitRequest = {
  coordinates: readonly Coordinate[];
  /** Default: the `edgePadding` of the map. */
  edgePadding?: EdgePadding;
  animated: boolean;
};

/** The state that a map shares with its screen. An equal but new object counts as a change. */
export type MapFields = {
  markers: readonly MarkerItem[];
  clusters: readonly ClusterItem[];
  /** Camera requests stay here after the move. To repeat one, set a new object. */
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
