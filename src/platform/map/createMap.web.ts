import type {StyleSpecification} from 'maplibre-gl';
import type {GlMap, Library} from './library';
import type {LngLat, MapViewProps, Region} from './types';

/** A map of the library in a box, which tells the newest properties what happens. */
export function createMap(
  {Map}: Library,
  style: StyleSpecification,
  container: HTMLElement,
  read: () => MapViewProps,
): GlMap {
  const {initial, minZoom, maxZoom, still} = read();
  const map = new Map({
    container,
    style,
    ...initial,
    minZoom,
    maxZoom,
    interactive: !still,
    dragRotate: false,
    pitchWithRotate: false,
    touchPitch: false,
    attributionControl: false,
    trackResize: false,
    validateStyle: false,
    // What fades in looks late.
    fadeDuration: 0,
  });
  map.touchZoomRotate.disableRotation();
  map.keyboard.disableRotation();
  map.getCanvas().style.position = 'absolute';
  // Otherwise the browser takes the finger for its own scrolling.
  if (!still) map.getCanvasContainer().style.touchAction = 'none';
  fillSeaLast(map, style);
  map.on('movestart', ({originalEvent}) => originalEvent && read().onMoveStart?.());
  map.on('moveend', () => read().onRegionChange?.(readRegion(map)));
  // For those who test and measure the app: pins are no elements that they could find.
  Object.assign(container, {map});
  return map;
}

/**
 * Styles draw land upon sea, so a map that waits for its tiles would be nothing but sea. Until the
 * first ones are there, the page's own ground shows through, with the pins on it.
 */
const fillSeaLast = (map: GlMap, {layers}: StyleSpecification) => {
  const sea = layers.find(({type}) => type === 'background');
  if (!sea) return;
  const paint = (colour: unknown) => map.setPaintProperty(sea.id, 'background-color', colour);
  const colour = (sea.paint as {'background-color'?: unknown})['background-color'];
  map.once('style.load', () => paint('transparent'));
  map.once('load', () => paint(colour));
};

const readRegion = (map: GlMap): Region => {
  const [[west, south], [east, north]] = map.getBounds().toArray();
  return {
    center: map.getCenter().toArray() as LngLat,
    zoom: map.getZoom(),
    bounds: [west, south, east, north],
  };
};
