import type {MapMouseEvent, MapTouchEvent, Point} from 'maplibre-gl';
import type {ReadyMap} from './readyMap';
import type {LngLat, MapViewProps} from './types';

const LONG_PRESS_MS = 500;
/** In points. A press that just misses a shape still selects it within this distance. */
const PRESS_TOLERANCE = 6;

/** The library has no long presses, and no tolerance for presses that just miss a shape. */
export function watchPresses({map, pressHandlers}: ReadyMap, getProps: () => MapViewProps) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let wasLong = false;
  const stop = () => clearTimeout(timer);
  const start = (event: MapMouseEvent | MapTouchEvent) => {
    stop();
    wasLong = false;
    if ('points' in event && event.points.length > 1) return;
    timer = setTimeout(() => {
      wasLong = true;
      getProps().onLongPress?.(event.lngLat.toArray() as LngLat);
    }, LONG_PRESS_MS);
  };
  map.on('mousedown', start);
  map.on('touchstart', start);
  for (const end of ['mouseup', 'touchend', 'touchcancel', 'movestart', 'remove'] as const) {
    map.on(end, stop);
  }

  const find = ({x, y}: Point, tolerance: number) => {
    const layers = [...pressHandlers.keys()].filter((id) => map.getLayer(id));
    const box: [[number, number], [number, number]] = [
      [x - tolerance, y - tolerance],
      [x + tolerance, y + tolerance],
    ];
    return map.queryRenderedFeatures(box, {layers}).at(0);
  };
  map.on('click', ({point, lngLat}) => {
    if (wasLong) return;
    const feature = find(point, 0) ?? find(point, PRESS_TOLERANCE);
    if (feature) pressHandlers.get(feature.layer.id)?.(feature);
    else getProps().onPress?.(lngLat.toArray() as LngLat);
  });
}
