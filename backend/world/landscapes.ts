import type {Point, Texts} from './model';
import {readSentences} from './texts';

export interface Landscape extends Point {
  kind: 'mountains' | 'hills' | 'vineyards';
  /** The radius in kilometres. */
  radius: number;
  /** Such as "in the Vosges". */
  where: Texts;
}

/** The landscape at a point. If several overlap, the nearest one in relation to its size. */
export const landscapeAt = (point: Point): Landscape | undefined => {
  let best: Landscape | undefined;
  let bestShare = 1;
  for (const landscape of (known ??= readLandscapes())) {
    const share = distanceInKm(point, landscape) / landscape.radius;
    if (share < bestShare) [best, bestShare] = [landscape, share];
  }
  return best;
};

let known: Landscape[] | undefined;

const readLandscapes = (): Landscape[] =>
  Object.entries(readSentences('landscapes.txt')).map(([heading, [where]]) => {
    const [kind, lat, lon, radius] = heading.split(' ');
    return {
      kind: kind as Landscape['kind'],
      lat: Number(lat),
      lon: Number(lon),
      radius: Number(radius),
      where: where!,
    };
  });

/** An approximation, which is exact enough for short distances. */
export const distanceInKm = (from: Point, to: Point): number =>
  111.2 * Math.hypot(from.lat - to.lat, (from.lon - to.lon) * Math.cos((from.lat * Math.PI) / 180));
