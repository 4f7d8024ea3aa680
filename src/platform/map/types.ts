import type {LayerSpecification, StyleSpecification, SymbolLayerSpecification} from 'maplibre-gl';
import type {ReactElement, ReactNode, Ref} from 'react';
import type {ImageRequireSource} from 'react-native';

export type LngLat = [longitude: number, latitude: number];
export type Bounds = [west: number, south: number, east: number, north: number];
export type Padding = {top: number; right: number; bottom: number; left: number};

/** Zooms are those of map styles: at 0 the world is 512 points wide. */
export type Camera = {center: LngLat; zoom: number};

/** The whole map, including the parts that controls cover. */
export type Region = Camera & {bounds: Bounds};

/** Without `ms` the map jumps. The target is centred in the area that `padding` leaves free. */
export type MapHandle = {
  moveTo(camera: Camera, ms?: number): void;
  /** `options.padding` replaces the map's own padding. */
  fitBounds(bounds: Bounds, options?: {padding?: Padding; ms?: number}): void;
};

/** SVG text, with its size in points. */
export type SvgImage = {svg: string; width: number; height: number};

export type MapViewProps = {
  /**
   * A style or its URL. The map ignores later changes, so mount a new one for another style. A
   * style without `glyphs` shows its labels even without a network.
   */
  style: string | StyleSpecification;
  /** Where the map opens. Later values change nothing. */
  initial: Camera;
  minZoom?: number;
  maxZoom?: number;
  /** The edges of the map that controls cover. */
  padding?: Padding;
  /** By the names that layers use. Phones need files with 3 pixels per point, browsers drawings. */
  images?: Record<string, ImageRequireSource | SvgImage>;
  /** Turns all gestures off. */
  disableGestures?: boolean;
  /** Label for screen readers. */
  label?: string;
  /** Called when the map can be moved and renders its children. */
  onReady?: () => void;
  /** Called if the map can't be shown: its code, its style or the graphics are missing. */
  onFail?: (error: unknown) => void;
  /** Called when the traveller begins to move the map. */
  onMoveStart?: () => void;
  /** Called once when the initial region is known, then at the end of every move. */
  onRegionChange?: (region: Region) => void;
  onPress?: (at: LngLat) => void;
  onLongPress?: (at: LngLat) => void;
  /** `MapShapes`, `MapTiles` and `MapPin`. */
  children?: ReactNode;
  ref?: Ref<MapHandle>;
};

/** Preloads the map library and the style before the first map is opened. */
export type PrepareMap = (style: Promise<MapViewProps['style']>) => void;

type Sourceless<Layer> = Layer extends {source: string} ? Omit<Layer, 'source'> : never;
export type ShapeLayer = Sourceless<LayerSpecification>;
export type SymbolLayout = NonNullable<SymbolLayerSpecification['layout']>;

/** Points, lines and areas that the map itself draws. There may be thousands. */
export type MapShapesProps = {
  id: string;
  data: GeoJSON.GeoJSON;
  /** They must not change after the first render. */
  layers: ShapeLayer[];
  /** Id of an existing layer. These shapes are drawn below it. */
  below?: string;
  /**
   * The map's own `onPress` isn't called for such a press. Screen readers announce a shape by its
   * property `label`.
   */
  onPress?: (feature: GeoJSON.Feature) => void;
};

/** Raster tiles of 256 points. Those of downloaded countries have a "file://" URL. */
export type MapTilesProps = {
  id: string;
  url: string;
  /** Id of a layer of the style. The tiles are drawn directly above it. */
  above: string;
  minZoom?: number;
  maxZoom?: number;
};

/** A marker made of React components. Only for a few places at a time: `MapShapes` is for many. */
export type MapPinProps = {
  id: string;
  at: LngLat;
  /** The point of the marker that is placed on the coordinates. */
  anchor?: 'center' | 'bottom';
  /** Pins with a higher rank are drawn above the others. */
  rank?: number;
  onPress?: () => void;
  children: ReactElement;
};
