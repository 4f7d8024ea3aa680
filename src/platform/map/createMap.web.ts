import type {StyleSpecification} from 'maplibre-gl';
import type {GlMap, Library} from './library';
import {repeatTiles} from './repeatTiles';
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
    // Otherwise the map draws on for a third of a second after each change of its style.
    style: {...style, transition: {duration: 0, delay: 0}},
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
  showWhenComplete(map);
  repeatTiles(map);
  map.on('movestart', ({originalEvent}) => originalEvent && read().onMoveStart?.());
  map.on('moveend', () => read().onRegionChange?.(readRegion(map)));
  // For those who test and measure the app: pins are no elements that they could find.
  Object.assign(container, {map});
  return map;
}

/** In milliseconds. After it, slow tiles may come one by one. */
const PATIENCE = 1000;

/**
 * Shows the map when it is complete: a hidden one costs no drawing. Where that takes long it shows
 * what there is.
 */
const showWhenComplete = (map: GlMap) => {
  const {style} = map.getCanvas();
  const drawAhead = () => flush(map.getCanvas().getContext('webgl2'));
  const show = () => {
    map.off('render', drawAhead);
    style.visibility = '';
  };
  let timer: ReturnType<typeof setTimeout> | undefined;
  style.visibility = 'hidden';
  map.on('render', drawAhead);
  map.once('style.load', () => {
    timer = setTimeout(show, PATIENCE);
  });
  map.once('idle', () => {
    clearTimeout(timer);
    show();
  });
  map.once('remove', () => clearTimeout(timer));
};

/**
 * Has the graphics system begin with what it was told. For a canvas that doesn't show it would wait,
 * and keep the page waiting when it does; only fences can't be put off.
 */
const flush = (context: WebGL2RenderingContext | null) => {
  if (!context) return;
  context.deleteSync(context.fenceSync(context.SYNC_GPU_COMMANDS_COMPLETE, 0));
  context.flush();
};

const readRegion = (map: GlMap): Region => {
  const [[west, south], [east, north]] = map.getBounds().toArray();
  return {
    center: map.getCenter().toArray() as LngLat,
    zoom: map.getZoom(),
    bounds: [west, south, east, north],
  };
};
