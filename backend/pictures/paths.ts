import type {Point} from '../world/model';

/** There are 24 drawings, and each is also shown mirrored, from closer, and both. */
export const DRAWINGS = 24;
export const LANDSCAPES = 4 * DRAWINGS;

/** Path of a landscape with a motorhome; any whole number is good. `?width=` gives it smaller. */
export const landscapePath = (number: number) => `/pictures/landscapes/${number % LANDSCAPES}.jpg`;

/** Path of a small map with the way by road through some points. */
export const routePath = (points: readonly Point[]) =>
  `/pictures/routes/${points.map(({lat, lon}) => `${lat.toFixed(3)},${lon.toFixed(3)}`).join(';')}.png`;

export type Looks = 'woman' | 'man';

/** Path of an invented person's face: the same name always has the same one. */
export const facePath = (name: string, looks: Looks) =>
  `/pictures/faces/${looks}/${encodeURIComponent(name)}.png`;

/** Five seconds of a motorhome at its place: the one video of this world. */
export const VIDEO_PATH = '/pictures/arrival.mp4';
