import type {Feature, MultiLineString, Position} from 'geojson';
import {PbfReader} from 'pbf';
import {lazy} from '../memoize';
import {boxOf, createFinder, type MapPoint, type TileId} from './geometry';
import {random} from './noise';
import {readData} from './shapes';
import {towns} from './towns';

/** 1 motorway, 2 main road, 3 country road, 4 lane. */
type Rank = 1 | 2 | 3 | 4;
const MIN_ZOOMS: Record<Rank, number> = {1: 5, 2: 7, 3: 9, 4: 10};

export interface Road {
  ends: [MapPoint, MapPoint];
  /** All roads of the town at either end. */
  roadsAtEnds: [Road[], Road[]];
  rank: Rank;
  seed: number;
}

/** The roads of a tile, with one feature per rank. They are invented, but connect real towns. */
export const roads = (tile: TileId): Feature<MultiLineString>[] =>
  finders()
    .filter(({rank}) => tile.z >= MIN_ZOOMS[rank])
    .map(({rank, find}) => {
      const lines = find(boxOf(tile, 0.05)).map((road) => curve(road, tile.z));
      const geometry = {type: 'MultiLineString' as const, coordinates: lines};
      return {type: 'Feature', properties: {rank}, geometry};
    });

/** All roads of the map, without duplicates. */
export const network = lazy(() => {
  const numbers = new PbfReader(readData('roads.pbf')).readFields(
    (_, list: number[], pbf) => void pbf.readPackedVarint(list),
    [],
  );
  const all: Road[] = [];
  const ofTown = towns().map((): Road[] => []);
  let a = 0;
  for (let n = 0; n < numbers.length; n += 2) {
    a += numbers[n];
    const b = a + (numbers[n + 1] >> 2);
    const rank = ((numbers[n + 1] & 3) + 1) as Rank;
    const road: Road = {
      ends: [towns()[a], towns()[b]],
      roadsAtEnds: [ofTown[a], ofTown[b]],
      rank,
      seed: random(a, b),
    };
    all.push(road);
    road.roadsAtEnds.forEach((roads) => roads.push(road));
  }
  return all;
});

/** One per rank, so that tiles at low zoom levels don't have to search all small roads. */
const finders = lazy(() =>
  ([4, 3, 2, 1] as const).map((rank) => {
    const ranked = network().filter((road) => road.rank === rank);
    return {rank, find: createFinder(ranked, roadBox)};
  }),
);

const roadBox = ({ends: [a, b]}: Road) => {
  const bulge = 0.3 * Math.hypot(a.x - b.x, a.y - b.y);
  return {
    west: Math.min(a.x, b.x) - bulge,
    east: Math.max(a.x, b.x) + bulge,
    north: Math.min(a.y, b.y) - bulge,
    south: Math.max(a.y, b.y) + bulge,
  };
};

const WIGGLE: Record<Rank, number> = {1: 0.015, 2: 0.03, 3: 0.055, 4: 0.055};

/** A Bézier curve from town to town, with small bends like those of a real road. */
export const curve = (road: Road, zoom: number): Position[] => {
  const [a, b] = road.ends;
  const [right, down] = [b.x - a.x, b.y - a.y];
  const length = Math.hypot(right, down);
  const [fromA, fromB] = [exitDirection(road, 0), exitDirection(road, 1)];
  const pull = length * 0.36;
  const xs = [a.x, a.x + pull * fromA[0], b.x + pull * fromB[0], b.x];
  const ys = [a.y, a.y + pull * fromA[1], b.y + pull * fromB[1], b.y];

  const points = Math.min(40, Math.max(3, Math.round(length * 2 ** zoom * 60)));
  return Array.from({length: points + 1}, (_, point) => {
    const t = point / points;
    const waves = Math.sin(road.seed * 6.28 + t * 7) + 0.6 * Math.sin(road.seed * 99 + t * 15);
    const aside = WIGGLE[road.rank] * Math.sin(Math.PI * t) * waves;
    return [bezier(xs, t) - aside * down, bezier(ys, t) + aside * right];
  });
};

const bezier = ([start, first, second, end]: number[], t: number) => {
  const rest = 1 - t;
  return rest ** 3 * start + 3 * rest * t * (rest * first + t * second) + t ** 3 * end;
};

/** The direction in which a road leaves a town. It continues the road on the opposite side. */
const exitDirection = (road: Road, end: 0 | 1) => {
  const town = road.ends[end];
  const ahead = direction(town, road);
  let opposite: Position | undefined;
  let best = -0.35;
  for (const other of road.roadsAtEnds[end]) {
    if (other === road) continue;
    const [x, y] = direction(town, other);
    const turn = ahead[0] * x + ahead[1] * y + Math.max(0, other.rank - road.rank) * 0.15;
    if (turn < best) [best, opposite] = [turn, [x, y]];
  }
  return opposite ? unit(ahead[0] - opposite[0], ahead[1] - opposite[1]) : ahead;
};

const direction = (town: MapPoint, {ends: [a, b]}: Road) => {
  const other = town === a ? b : a;
  return unit(other.x - town.x, other.y - town.y);
};

const unit = (x: number, y: number): Position => {
  const length = Math.hypot(x, y) || 1;
  return [x / length, y / length];
};
