import type {Point, Texts} from './model';
import {readSentences} from './texts';

export interface Landscape extends Point {
  kind: 'mountains' | 'hills' | 'vineyards';
  /** In kilometres around the point. */
  reach: number;
  /** Where one is there: "in the Vosges". */
  where: Texts;
}

/** The landscape that a site lies in: the one whose middle is nearest for its size. */
export const landscapeAt = (point: Point): Landscape | undefined => {
  let best: Landscape | undefined;
  let closeness = 1;
  for (const landscape of (known ??= readLandscapes())) {
    const share = distanceInKm(point, landscape) / landscape.reach;
    if (share < closeness) [best, closeness] = [landscape, share];
  }
  return best;
};

let known: Landscape[] | undefined;

const readLandscapes = (): Landscape[] =>
  Object.entries(readSentences('landscapes.txt')).map(([heading, [where]]) => {
    const [kind, lat, lon, reach] = heading.split(' ');
    return {
      kind: kind as Landscape['kind'],
      lat: Number(lat),
      lon: Number(lon),
      reach: Number(reach),
      where: where!,
    };
  });

/** Near enough on the short distances of this world. */
export const distanceInKm = (from: Point, to: Point): number =>
  111.2 * Math.hypot(from.lat - to.lat, (from.lon - to.lon) * Math.cos((from.lat * Math.PI) / 180));
