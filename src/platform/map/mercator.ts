import type {Bounds, Camera, LngLat} from './types';

const RADIANS = Math.PI / 180;
/** Width of the whole world at zoom 0, in points. */
const WORLD_SIZE = 512;

/** 0 at the equator, 0.5 at the northern and -0.5 at the southern edge of the map. */
export const mercatorY = (latitude: number) =>
  Math.asinh(Math.tan(latitude * RADIANS)) / (2 * Math.PI);
const toLatitude = (y: number) => Math.atan(Math.sinh(y * 2 * Math.PI)) / RADIANS;

/** The centre of a map that shows these bounds. */
export const centerOf = ([west, south, east, north]: Bounds): LngLat => [
  (west + east) / 2,
  toLatitude((mercatorY(south) + mercatorY(north)) / 2),
];

/** The bounds that a map of this size shows. The size is in points. */
export const boundsOf = (
  {center: [longitude, latitude], zoom}: Camera,
  {width, height}: {width: number; height: number},
): Bounds => {
  const size = WORLD_SIZE * 2 ** zoom;
  const [x, y] = [(width / size) * 180, height / size / 2];
  const middle = mercatorY(latitude);
  return [longitude - x, toLatitude(middle - y), longitude + x, toLatitude(middle + y)];
};
