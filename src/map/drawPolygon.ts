import {lineChunk} from '@turf/line-chunk';
import {simplify} from '@turf/simplify';
import {reducePrecision} from './geometry';

type Position = readonly number[];

/** What lies along a route: a polygon with one ring for each piece of it. */
export type Corridor = {queryCoordinates?: Position[][][]};

/** In degrees. What it cuts off is less than the width of a corridor. */
const TOLERANCE = 0.025;

/** Cuts the route into pieces, and draws each as wide as `offset` to both sides. Both in kilometres. */
export const drawPolygon = (
  line: GeoJSON.LineString | null | undefined,
  pieceLength: number,
  offset: number,
): Corridor => {
  if (!line) return {};
  const rough = {...line, coordinates: thinOut(line.coordinates)};
  const pieces = lineChunk(simplify(rough, {tolerance: TOLERANCE}), pieceLength);
  const paths = pieces.features.map(({geometry}) => geometry.coordinates.filter(isNew));
  const queryCoordinates = paths
    .filter(({length}) => length > 1)
    .map((path) => [surround(path, offset)]);
  return {queryCoordinates};
};

/** Simplifying does the same, but first looks at every place of a long route several times. */
const thinOut = (path: readonly Position[]) => {
  let last = path[0];
  return path.filter((place, index) => {
    const isFar = Math.hypot(place[0] - last[0], place[1] - last[1]) > TOLERANCE;
    if (isFar) last = place;
    return isFar || index === 0 || index === path.length - 1;
  }) as GeoJSON.Position[];
};

/** A place that comes twice in a row leads nowhere. */
const isNew = ([lon, lat]: Position, index: number, path: readonly Position[]) =>
  index === 0 || lon !== path[index - 1][0] || lat !== path[index - 1][1];

const surround = (path: readonly Position[], offset: number) => {
  const right = shift(path, offset);
  const ring = [...right, ...shift(path, -offset).reverse(), right[0]];
  return ring.map((position) => position.map((value) => reducePrecision(value, 3)));
};

const KM_A_DEGREE = 111.195;
/** At sharp turns the outer corner would run away. */
const SMALLEST_TURN = 0.25;

/** The path as it runs so many kilometres to the right of itself. */
const shift = (path: readonly Position[], offset: number) =>
  path.map(([lon, lat], index) => {
    const before = index > 0 ? toTheRight(path[index - 1], path[index]) : undefined;
    const after = index < path.length - 1 ? toTheRight(path[index], path[index + 1]) : undefined;
    const [a, b] = [before ?? after!, after ?? before!];
    // Both sides of the corner stay as far away as the straight parts.
    const reach = offset / Math.max(SMALLEST_TURN, 1 + a.east * b.east + a.north * b.north);
    return [
      lon + ((a.east + b.east) * reach) / (KM_A_DEGREE * shrink(lat)),
      lat + ((a.north + b.north) * reach) / KM_A_DEGREE,
    ];
  });

/** One kilometre to the right of who goes from one place to the other. */
const toTheRight = (from: Position, to: Position) => {
  const east = (to[0] - from[0]) * shrink((from[1] + to[1]) / 2);
  const north = to[1] - from[1];
  const length = Math.hypot(east, north);
  return {east: north / length, north: -east / length};
};

/** Degrees of longitude are shorter the further north they are. */
const shrink = (latitude: number) => Math.cos((latitude * Math.PI) / 180);
