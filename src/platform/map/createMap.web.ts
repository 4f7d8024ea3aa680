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
  hideUntilDrawn(map);
  map.on('movestart', ({originalEvent}) => originalEvent && read().onMoveStart?.());
  map.on('moveend', () => read().onRegionChange?.(readRegion(map)));
  // For those who test and measure the app: pins are no elements that they could find.
  Object.assign(container, {map});
  return map;
}

/** In milliseconds. After it, slow tiles may come one by one. */
const PATIENCE = 1000;

/** Without its tiles a map is nothing but sea, a blue flash at every start. */
const hideUntilDrawn = (map: GlMap) => {
  const {style} = map.getCanvas();
  const show = () => void (style.opacity = '1');
  style.opacity = '0';
  map.once('load', show);
  setTimeout(show, PATIENCE);
};

const readRegion = (map: GlMap): Region => {
  const [[west, south], [east, north]] = map.getBounds().toArray();
  return {
    center: map.getCenter().toArray() as LngLat,
    zoom: map.getZoom(),
    bounds: [west, south, east, north],
  };
};
