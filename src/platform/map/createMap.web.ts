import type {StyleSpecification} from 'maplibre-gl';
import type {GlMap, Library} from './library';
import {retryTiles} from './retryTiles';
import type {LngLat, MapViewProps, Region} from './types';

/** Creates the library's map. `getProps` returns the current props, whose callbacks the map calls. */
export function createMap(
  {Map}: Library,
  style: StyleSpecification,
  container: HTMLElement,
  getProps: () => MapViewProps,
): GlMap {
  const {initial, minZoom, maxZoom, disableGestures} = getProps();
  const map = new Map({
    container,
    // Otherwise the map keeps redrawing for a third of a second after each change of its style.
    style: {...style, transition: {duration: 0, delay: 0}},
    ...initial,
    minZoom,
    maxZoom,
    interactive: !disableGestures,
    dragRotate: false,
    pitchWithRotate: false,
    touchPitch: false,
    attributionControl: false,
    trackResize: false,
    validateStyle: false,
    // Labels that fade in make the map look slow.
    fadeDuration: 0,
  });
  map.touchZoomRotate.disableRotation();
  map.keyboard.disableRotation();
  map.getCanvas().style.position = 'absolute';
  // Otherwise the browser scrolls the page when the traveller drags the map.
  if (!disableGestures) map.getCanvasContainer().style.touchAction = 'none';
  showWhenComplete(map);
  retryTiles(map);
  map.on('movestart', ({originalEvent}) => originalEvent && getProps().onMoveStart?.());
  // The library reports no `originalEvent` when the mouse wheel zooms.
  map.on('wheel', () => getProps().onMoveStart?.());
  map.on('moveend', () => getProps().onRegionChange?.(readRegion(map)));
  // For browser tests and benchmarks, which can't find pins as elements.
  Object.assign(container, {map});
  return map;
}

/** In milliseconds. After that, the map is shown even if tiles are missing. */
const SHOW_TIMEOUT_MS = 1000;

/** Saves drawing time by hiding the map until it is complete, but for no longer than `SHOW_TIMEOUT_MS`. */
const showWhenComplete = (map: GlMap) => {
  const {style} = map.getCanvas();
  const drawWhileHidden = () => startDrawing(map.getCanvas().getContext('webgl2'));
  const show = () => {
    map.off('render', drawWhileHidden);
    style.visibility = '';
  };
  let timer: ReturnType<typeof setTimeout> | undefined;
  style.visibility = 'hidden';
  map.on('render', drawWhileHidden);
  map.once('style.load', () => {
    timer = setTimeout(show, SHOW_TIMEOUT_MS);
  });
  map.once('idle', () => {
    clearTimeout(timer);
    show();
  });
  map.once('remove', () => clearTimeout(timer));
};

/**
 * Makes the GPU start drawing at once. For a hidden canvas it would wait until the canvas is shown,
 * and then block the page. It can't postpone a fence, so the fence starts the drawing.
 */
const startDrawing = (context: WebGL2RenderingContext | null) => {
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
