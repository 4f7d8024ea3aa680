import Flatbush from 'flatbush';
import type {Position} from 'geojson';

/**
 * All geometry uses Web Mercator, scaled to a square with sides of length 1: x runs from 0 in the
 * west to 1 in the east, y from 0 in the north to 1 in the south.
 */
export const project = (lon: number, lat: number): Position => [
  lon / 360 + 0.5,
  0.5 - Math.asinh(Math.tan((lat * Math.PI) / 180)) / (2 * Math.PI),
];

/** The reverse of `project`: returns longitude and latitude. */
export const unproject = ([x, y]: Position): Position => [
  (x - 0.5) * 360,
  (Math.atan(Math.sinh(Math.PI * (1 - 2 * y))) * 180) / Math.PI,
];

/** The width of the whole square in kilometres, measured at height y. */
export const worldWidth = (y: number) => 40075 / Math.cosh(Math.PI * (1 - 2 * y));

export interface MapPoint {
  x: number;
  y: number;
}

/** In kilometres, in a straight line. */
export const distance = (a: MapPoint, b: MapPoint) =>
  Math.hypot(a.x - b.x, a.y - b.y) * worldWidth((a.y + b.y) / 2);

export interface TileId {
  z: number;
  x: number;
  y: number;
}

export interface Box {
  west: number;
  north: number;
  east: number;
  south: number;
}

/** The box of a tile. `margin` widens it on each side, as a fraction of the tile's width. */
export const boxOf = ({z, x, y}: TileId, margin = 0): Box => {
  const size = 2 ** -z;
  return {
    west: (x - margin) * size,
    north: (y - margin) * size,
    east: (x + 1 + margin) * size,
    south: (y + 1 + margin) * size,
  };
};

/** Returns a function that finds all things that touch a box. */
export const createFinder = <T>(things: readonly T[], box: (thing: T) => Box) => {
  const index = new Flatbush(things.length);
  for (const thing of things) {
    const {west, north, east, south} = box(thing);
    index.add(west, north, east, south);
  }
  index.finish();
  return ({west, north, east, south}: Box) =>
    index.search(west, north, east, south).map((n) => things[n]);
};
