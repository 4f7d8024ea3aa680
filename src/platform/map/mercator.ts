import type {Bounds, Camera, LngLat} from './types';

const RADIANS = Math.PI / 180;
/** Of the whole world at zoom 0. */
const WORLD = 512;

/** From 0 at the equator to half a world at either end of the map. */
export const mercatorY = (latitude: number) =>
  Math.asinh(Math.tan(latitude * RADIANS)) / (2 * Math.PI);
const toLatitude = (y: number) => Math.atan(Math.sinh(y * 2 * Math.PI)) / RADIANS;

/** The place in the middle of a map that shows this much. */
export const middleOf = ([west, south, east, north]: Bounds): LngLat => [
  (west + east) / 2,
  toLatitude((mercatorY(south) + mercatorY(north)) / 2),
];

/** What a map of this size, in points, shows. */
export const boundsOf = (
  {center: [longitude, latitude], zoom}: Camera,
  {width, height}: {width: number; height: number},
): Bounds => {
  const size = WORLD * 2 ** zoom;
  const [x, y] = [(width / size) * 180, height / size / 2];
  const middle = mercatorY(latitude);
  return [longitude - x, toLatitude(middle - y), longitude + x, toLatitude(middle + y)];
};
