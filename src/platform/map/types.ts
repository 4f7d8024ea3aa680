import type {LayerSpecification, StyleSpecification, SymbolLayerSpecification} from 'maplibre-gl';
import type {ReactElement, ReactNode, Ref} from 'react';
import type {ImageRequireSource} from 'react-native';

export type LngLat = [longitude: number, latitude: number];
export type Bounds = [west: number, south: number, east: number, north: number];
export type Padding = {top: number; right: number; bottom: number; left: number};

/** Zooms are those of map styles: at 0 the world is 512 points wide. */
export type Camera = {center: LngLat; zoom: number};

/** All that the map shows, whatever lies over it. */
export type Region = Camera & {bounds: Bounds};

/** Moves without a duration jump. What is asked for comes to the middle of what `padding` leaves free. */
export type MapHandle = {
  moveTo(camera: Camera, ms?: number): void;
  /** Without a padding of its own the map's counts. */
  fitBounds(bounds: Bounds, options?: {padding?: Padding; ms?: number}): void;
};

/** SVG text, with its size in points. */
export type Drawing = {svg: string; width: number; height: number};

export type MapViewProps = {
  /**
   * The address of a style, or a style. A new one is taken only by a new map. A style without `glyphs`
   * needs no network for its letters.
   */
  style: string | StyleSpecification;
  /** Where the map opens. Later values change nothing. */
  initial: Camera;
  minZoom?: number;
  maxZoom?: number;
  /** What controls cover. */
  padding?: Padding;
  /** By the names that layers use. On phones files with three pixels a point, in browsers drawings. */
  images?: Record<string, ImageRequireSource | Drawing>;
  /** A picture of a map: no gestures. */
  still?: boolean;
  /** What it is, for those who can't see it. */
  label?: string;
  /** The map takes requests, and draws its children. */
  onReady?: () => void;
  /** The map can't be shown: its code, its style or the graphics are missing. */
  onFail?: (error: unknown) => void;
  /** The traveller began to move the map. */
  onMoveStart?: () => void;
  /** Once when it is known where the map opens, then at the end of every move. */
  onRegionChange?: (region: Region) => void;
  onPress?: (at: LngLat) => void;
  onLongPress?: (at: LngLat) => void;
  /** `MapShapes`, `MapTiles` and `MapPin`. */
  children?: ReactNode;
  ref?: Ref<MapHandle>;
};

/** Fetches what a map needs while nobody sees one yet. */
export type PrepareMap = (style: Promise<MapViewProps['style']>) => void;

type Sourceless<Layer> = Layer extends {source: string} ? Omit<Layer, 'source'> : never;
export type ShapeLayer = Sourceless<LayerSpecification>;
export type SymbolLayout = NonNullable<SymbolLayerSpecification['layout']>;

/** Points, lines and areas, however many, drawn by the map itself. */
export type MapShapesProps = {
  id: string;
  data: GeoJSON.GeoJSON;
  /** Those given at first stay. */
  layers: ShapeLayer[];
  /** The layer of other shapes that lies above these. It has to be there already. */
  below?: string;
  /** Such a press doesn't reach the map. A shape's property `label` names it for those who can't see it. */
  onPress?: (feature: GeoJSON.Feature) => void;
};

/** Pictures of 256 points. Those of downloaded countries have addresses that begin with "file://". */
export type MapTilesProps = {
  id: string;
  url: string;
  /** The layer of the style that they lie on, under all else. */
  above: string;
  minZoom?: number;
  maxZoom?: number;
};

/** A drawn marker that stands on its place. For a few at a time. */
export type MapPinProps = {
  id: string;
  at: LngLat;
  /** Where the place is on the marker. */
  anchor?: 'center' | 'bottom';
  /** Those with a higher one lie above. */
  rank?: number;
  onPress?: () => void;
  children: ReactElement;
};
