import type {LayerSpecification, StyleSpecification} from 'maplibre-gl';
import type {ReactElement, Ref} from 'react';

export type LngLat = [longitude: number, latitude: number];
export type Bounds = [west: number, south: number, east: number, north: number];
export type Padding = {top: number; right: number; bottom: number; left: number};
export type Region = {center: LngLat; zoom: number; bounds: Bounds; userInteraction: boolean};

type SourceLayer<Layer> = Layer extends {id: string; source: string}
  ? Omit<Layer, 'source'>
  : never;

export type Overlay =
  | {
      id: string;
      kind: 'geojson';
      data: GeoJSON.GeoJSON;
      cluster?: {radius: number; maxZoom: number};
      layers: SourceLayer<LayerSpecification>[];
      onPress?: (feature: GeoJSON.Feature, at: LngLat) => void;
    }
  | {
      id: string;
      kind: 'raster';
      tiles: string[];
      tileSize: 256 | 512;
      minzoom?: number;
      maxzoom?: number;
      opacity?: number;
      beforeId?: string;
    };

/** A drawn marker. For a few at a time; many places belong into an overlay. */
export type Pin = {
  id: string;
  at: LngLat;
  anchor?: 'center' | 'bottom';
  element: ReactElement;
  onPress?: () => void;
};

export type MapHandle = {
  jumpTo(center: LngLat, zoom?: number): void;
  flyTo(center: LngLat, zoom?: number, ms?: number): void;
  fitBounds(bounds: Bounds, padding?: Partial<Padding>, ms?: number): void;
  clusterZoom(overlay: string, clusterId: number): Promise<number>;
};

export type MapViewProps = {
  style: string | StyleSpecification;
  initial: {center: LngLat; zoom: number};
  overlays?: Overlay[];
  pins?: Pin[];
  minZoom?: number;
  maxZoom?: number;
  /** A picture of a map: no gestures. */
  still?: boolean;
  onReady?: () => void;
  /** The traveller began to move the map. */
  onMoveStart?: () => void;
  onRegionChange?: (region: Region) => void;
  onPress?: (at: LngLat) => void;
  onLongPress?: (at: LngLat) => void;
  ref?: Ref<MapHandle>;
};
