import {useImperativeHandle, useMemo, useRef, useState} from 'react';
import {useAssets} from 'expo-asset';
import {StyleSheet, type ImageRequireSource} from 'react-native';
import {
  Camera,
  GeoJSONSource,
  Images,
  Layer,
  Map,
  Marker,
  RasterSource,
  type CameraRef,
  type MapProps,
  type MapRef,
  type ViewState,
} from '@maplibre/maplibre-react-native';
import letters from './letters.pbf';
import {centerOf} from './mercator';
import type {MapPinProps, MapShapesProps, MapTilesProps, MapViewProps, PrepareMap} from './types';

/** On phones the map library is part of the app, so there is nothing to fetch. */
export const prepareMap: PrepareMap = () => {};

export function MapView({
  style,
  initial,
  minZoom,
  maxZoom,
  padding = NO_PADDING,
  images = NO_IMAGES,
  disableGestures = false,
  label,
  onReady,
  onFail,
  onMoveStart,
  onRegionChange,
  onPress,
  onLongPress,
  children,
  ref,
}: MapViewProps) {
  const map = useRef<MapRef>(null);
  const camera = useRef<CameraRef>(null);
  const [isReady, setIsReady] = useState(false);
  // Each move gets the padding. If the camera had it, the map would move whenever a card opens.
  useImperativeHandle(
    ref,
    () => ({
      moveTo: (to, ms = 0) =>
        ms
          ? camera.current?.easeTo({...to, padding, duration: ms})
          : camera.current?.jumpTo({...to, padding}),
      fitBounds: (bounds, {padding: own = padding, ms = 0} = {}) =>
        camera.current?.fitBounds(bounds, {padding: own, duration: ms}),
    }),
    [padding],
  );
  // Not the camera's centre, which is the centre of the area without padding.
  const report = ({bounds, zoom}: ViewState) =>
    onRegionChange?.({center: centerOf(bounds), zoom, bounds});
  const styleWithGlyphs = useStyleWithGlyphs(style);
  if (!styleWithGlyphs) return null;
  return (
    <Map
      ref={map}
      style={StyleSheet.absoluteFill}
      mapStyle={styleWithGlyphs as MapProps['mapStyle']}
      accessibilityLabel={label}
      pointerEvents={disableGestures ? 'none' : 'auto'}
      dragPan={!disableGestures}
      touchZoom={!disableGestures}
      doubleTapZoom={!disableGestures}
      doubleTapHoldZoom={!disableGestures}
      touchRotate={false}
      touchPitch={false}
      compass={false}
      logo={false}
      attributionPosition={{bottom: padding.bottom + 4, right: padding.right + 4}}
      onDidFinishLoadingStyle={() => {
        setIsReady(true);
        onReady?.();
        void map.current?.getViewState().then(report);
      }}
      onDidFailLoadingMap={() => onFail?.(new Error('The map could not be loaded.'))}
      onRegionWillChange={({nativeEvent}) => nativeEvent.userInteraction && onMoveStart?.()}
      onRegionDidChange={({nativeEvent}) => report(nativeEvent)}
      onPress={({nativeEvent}) => onPress?.(nativeEvent.lngLat)}
      onLongPress={({nativeEvent}) => onLongPress?.(nativeEvent.lngLat)}
    >
      <Camera ref={camera} initialViewState={initial} minZoom={minZoom} maxZoom={maxZoom} />
      <Images images={images as Record<string, ImageRequireSource>} />
      {isReady && children}
    </Map>
  );
}

/**
 * Adds the app's glyphs to a style without `glyphs`, as soon as they are available as a local file.
 * Without glyphs, no pin would be drawn.
 */
function useStyleWithGlyphs(style: MapViewProps['style']) {
  const [assets, error] = useAssets([letters]);
  const glyphs = assets?.[0].localUri ?? undefined;
  return useMemo(() => {
    if (typeof style === 'string' || style.glyphs || error) return style;
    return glyphs && {...style, glyphs};
  }, [style, glyphs, error]);
}

const NO_IMAGES = {};
const NO_PADDING = {top: 0, right: 0, bottom: 0, left: 0};

/**
 * A press opens only the shape under the finger. By default the library finds all shapes within 22
 * points; with 0 it finds none.
 */
const PRESS_HITBOX = {top: 1, right: 1, bottom: 1, left: 1};

export const MapShapes = ({id, data, layers, below, onPress}: MapShapesProps) => (
  <GeoJSONSource
    id={id}
    data={data}
    hitbox={PRESS_HITBOX}
    onPress={
      onPress &&
      ((event) => {
        event.stopPropagation();
        const [feature] = event.nativeEvent.features;
        if (feature) onPress(feature);
      })
    }
  >
    {layers.map((layer) => (
      <Layer key={layer.id} beforeId={below} {...layer} />
    ))}
  </GeoJSONSource>
);

export const MapTiles = ({id, url, above, minZoom, maxZoom}: MapTilesProps) => (
  <RasterSource id={id} tiles={[url]} tileSize={256} minzoom={minZoom} maxzoom={maxZoom}>
    <Layer id={id} type="raster" afterId={above} />
  </RasterSource>
);

export const MapPin = ({id, at, anchor, rank, onPress, children}: MapPinProps) => (
  <Marker id={id} lngLat={at} anchor={anchor} style={{zIndex: rank}} onPress={onPress}>
    {children}
  </Marker>
);
