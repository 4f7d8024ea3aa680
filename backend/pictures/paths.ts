import type {Point} from '../world/model';

/** Each of the 24 drawings gives four landscapes: unchanged, mirrored, closer, and both. */
export const DRAWING_COUNT = 24;
export const LANDSCAPE_COUNT = 4 * DRAWING_COUNT;

/**
 * Path of a landscape with a motorhome, for any whole number. `?width=` makes it smaller. Several
 * photos of one place have the same `number` and a rising `index`: no drawing is then repeated
 * before all have been used.
 */
export const landscapePath = (number: number, index = 0) =>
  `/pictures/landscapes/${(number + index * 29) % LANDSCAPE_COUNT}.jpg`;

/** Path of a small map with the route by road through some points. */
export const routePath = (points: readonly Point[]) =>
  `/pictures/routes/${points.map(({lat, lon}) => `${lat.toFixed(3)},${lon.toFixed(3)}`).join(';')}.png`;

export type Looks = 'woman' | 'man';

/** Path of an invented person's face: the same name always gives the same face. */
export const facePath = (name: string, looks: Looks) =>
  `/pictures/faces/${looks}/${encodeURIComponent(name)}.png`;

/** The only video on this server: five seconds of a parked motorhome. */
export const VIDEO_PATH = '/pictures/arrival.mp4';
