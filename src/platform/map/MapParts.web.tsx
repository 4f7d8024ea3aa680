import {useEffect, useRef, useState} from 'react';
import {createPortal} from 'react-dom';
import type {GeoJSONSource} from 'maplibre-gl';
import type {GlMap} from './library';
import {useReadyMap} from './readyMap';
import {toTileUrl} from './localTiles';
import {ShapeButtons} from './ShapeButtons';
import type {MapPinProps, MapShapesProps, MapTilesProps, ShapeLayer} from './types';

export function MapShapes({id, data, layers, below, onPress}: MapShapesProps) {
  const readyMap = useReadyMap();
  const {map, pressHandlers} = readyMap;
  const drawnData = useRef<GeoJSON.GeoJSON>(undefined);
  useEffect(() => {
    drawnData.current = data;
    const [{type}] = layers;
    const buffer = layers.every((layer) => layer.type === type) ? tileBuffers[type] : undefined;
    map.addSource(id, {type: 'geojson', data, buffer});
    for (const layer of layers) {
      const whole = {...layer, source: id} as Parameters<GlMap['addLayer']>[0];
      map.addLayer(whole, below && map.getLayer(below) ? below : undefined);
    }
    const redraw = () => updateShapes(map, id, drawnData.current!);
    map.on('style.load', redraw);
    return () => {
      map.off('style.load', redraw);
      removeLayers(map, id, layers);
    };
    // oxlint-disable-next-line react/exhaustive-deps -- the effect below follows the data, and layers stay
  }, [map, id]);
  useEffect(() => {
    if (data === drawnData.current) return;
    drawnData.current = data;
    updateShapes(map, id, data);
  }, [map, id, data]);
  useEffect(() => {
    for (const layer of layers) {
      if (onPress) pressHandlers.set(layer.id, onPress);
      else pressHandlers.delete(layer.id);
    }
  }, [pressHandlers, layers, onPress]);
  return onPress && <ShapeButtons readyMap={readyMap} layers={layers} onPress={onPress} />;
}

/**
 * How far tiles overlap their neighbours. Symbols need no overlap. Lines need as much as their
 * width, or they are cut at the edges of tiles; with more overlap, long lines are drawn twice.
 * Other shapes get the library's default.
 */
const tileBuffers: Partial<Record<ShapeLayer['type'], number>> = {symbol: 0, line: 16};

/**
 * A map has no style after it was closed, or after the browser has dropped its WebGL context. In
 * the second case, "style.load" follows and draws the shapes again.
 */
const updateShapes = (map: GlMap, source: string, data: GeoJSON.GeoJSON) => {
  if (map.style) void map.getSource<GeoJSONSource>(source)?.setData(data);
};

/** A map that was closed has nothing to remove, and would throw. */
const removeLayers = (map: GlMap, source: string, layers: {id: string}[]) => {
  if (!map.style) return;
  for (const {id} of layers) map.removeLayer(id);
  map.removeSource(source);
};

export function MapTiles({id, url, above, minZoom = 0, maxZoom = 22}: MapTilesProps) {
  const {map, library} = useReadyMap();
  useEffect(() => {
    map.addSource(id, {
      type: 'raster',
      tiles: [toTileUrl(library, url)],
      tileSize: 256,
      minzoom: minZoom,
      maxzoom: maxZoom,
    });
    const order = map.getLayersOrder();
    map.addLayer({id, type: 'raster', source: id}, order[order.indexOf(above) + 1]);
    return () => removeLayers(map, id, [{id}]);
  }, [map, library, id, url, above, minZoom, maxZoom]);
  return null;
}

export function MapPin({at, anchor, rank = 0, onPress, children}: MapPinProps) {
  const {map, library} = useReadyMap();
  const [marker] = useState(() =>
    new library.Marker({element: createPinElement(), anchor}).setLngLat(at),
  );
  const element = marker.getElement();
  const [longitude, latitude] = at;
  useEffect(() => {
    marker.addTo(map);
    return () => void marker.remove();
  }, [marker, map]);
  useEffect(() => void marker.setLngLat([longitude, latitude]), [marker, longitude, latitude]);
  useEffect(() => element.style.setProperty('z-index', String(rank)), [element, rank]);
  useEffect(() => {
    const press = (event: MouseEvent) => {
      // Otherwise the map would also handle it as a press on the map.
      event.stopPropagation();
      onPress?.();
    };
    element.addEventListener('click', press);
    return () => element.removeEventListener('click', press);
  }, [element, onPress]);
  return createPortal(children, element);
}

const createPinElement = () => {
  const element = document.createElement('div');
  Object.assign(element.style, {position: 'absolute', top: 0, left: 0, willChange: 'transform'});
  // Hidden from screen readers, because its shape already has a button, see `ShapeButtons`.
  element.setAttribute('aria-hidden', 'true');
  return element;
};
