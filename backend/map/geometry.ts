import Flatbush from 'flatbush';
import type {Position} from 'geojson';

/**
 * All geometry lies in the unit square of Web Mercator, the way tiles divide it: x runs from 0 in the
 * west to 1 in the east, y from 0 in the north to 1 in the south.
 */
export const project = (lon: number, lat: number): Position => [
  lon / 360 + 0.5,
  0.5 - Math.asinh(Math.tan((lat * Math.PI) / 180)) / (2 * Math.PI),
];

/** The way back, to longitude and latitude. */
export const unproject = ([x, y]: Position): Position => [
  (x - 0.5) * 360,
  (Math.atan(Math.sinh(Math.PI * (1 - 2 * y))) * 180) / Math.PI,
];

/** How many kilometres the whole width of the square is long at height y. */
export const worldWidth = (y: number) => 40075 / Math.cosh(Math.PI * (1 - 2 * y));

export interface Place {
  x: number;
  y: number;
}

/** In kilometres, as the crow flies. */
export const distance = (a: Place, b: Place) =>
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

/** The square of a tile, with a margin around it in parts of its width. */
export const boxOf = ({z, x, y}: TileId, margin = 0): Box => {
  const size = 2 ** -z;
  return {
    west: (x - margin) * size,
    north: (y - margin) * size,
    east: (x + 1 + margin) * size,
    south: (y + 1 + margin) * size,
  };
};

/** Finds what touches a box. */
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
