import type {MapMouseEvent, MapTouchEvent, Point} from 'maplibre-gl';
import type {LiveMap} from './liveMap';
import type {LngLat, MapViewProps} from './types';

const LONG_PRESS = 500;
/** A finger that meets nothing takes what is this close. */
const REACH = 6;

/** The library knows neither long presses nor fingers that miss by a little. */
export function watchPresses({map, presses}: LiveMap, read: () => MapViewProps) {
  ignoreStrayPresses(map.getContainer());
  let timer: ReturnType<typeof setTimeout> | undefined;
  let wasLong = false;
  const stop = () => clearTimeout(timer);
  const start = (event: MapMouseEvent | MapTouchEvent) => {
    stop();
    wasLong = false;
    if ('points' in event && event.points.length > 1) return;
    timer = setTimeout(() => {
      wasLong = true;
      read().onLongPress?.(event.lngLat.toArray() as LngLat);
    }, LONG_PRESS);
  };
  map.on('mousedown', start);
  map.on('touchstart', start);
  for (const end of ['mouseup', 'touchend', 'touchcancel', 'movestart', 'remove'] as const) {
    map.on(end, stop);
  }

  const find = ({x, y}: Point, reach: number) => {
    const layers = [...presses.keys()].filter((id) => map.getLayer(id));
    const box: [[number, number], [number, number]] = [
      [x - reach, y - reach],
      [x + reach, y + reach],
    ];
    return map.queryRenderedFeatures(box, {layers}).at(0);
  };
  map.on('click', ({point, lngLat}) => {
    if (wasLong) return;
    const feature = find(point, 0) ?? find(point, REACH);
    if (feature) presses.get(feature.layer.id)?.(feature);
    else read().onPress?.(lngLat.toArray() as LngLat);
  });
}

/** In milliseconds. No system takes two presses further apart for a double one. */
const DOUBLE_PRESS = 1000;

/**
 * Whoever presses a place of a list twice hits the map behind it with the second press. It would
 * open what lies there, or zoom, instead of going to the place: a series of presses has to begin here.
 */
const ignoreStrayPresses = (container: HTMLElement) => {
  let lastAt = -DOUBLE_PRESS;
  const check = (event: MouseEvent) => {
    const {detail, timeStamp} = event;
    if (detail > 1 && timeStamp - lastAt > DOUBLE_PRESS) event.stopPropagation();
    else lastAt = timeStamp;
  };
  for (const press of ['mousedown', 'click', 'dblclick'] as const) {
    container.addEventListener(press, check, {capture: true});
  }
};
