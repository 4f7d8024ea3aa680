import {lineChunk} from '@turf/line-chunk';
import {simplify} from '@turf/simplify';
import {reducePrecision} from './geometry';

type Position = readonly number[];

/** The area along a route: one polygon for each piece of the route. */
export type Corridor = {queryCoordinates?: Position[][][]};

/** In degrees. Simplifying moves the line by less than the corridor's width. */
const TOLERANCE = 0.025;

/** Draws a polygon around each piece of the route, `offset` wide on both sides. In kilometres. */
export const drawPolygon = (
  line: GeoJSON.LineString | null | undefined,
  pieceLength: number,
  offset: number,
): Corridor => {
  if (!line) return {};
  const thinnedLine = {...line, coordinates: dropClosePoints(line.coordinates)};
  const pieces = lineChunk(simplify(thinnedLine, {tolerance: TOLERANCE}), pieceLength);
  const paths = pieces.features.map(({geometry}) => geometry.coordinates.filter(isNotRepeated));
  const queryCoordinates = paths
    .filter(({length}) => length > 1)
    .map((path) => [createRing(path, offset)]);
  return {queryCoordinates};
};

/** `simplify` looks at every point several times. It is faster with fewer points. */
const dropClosePoints = (path: readonly Position[]) => {
  let last = path[0];
  return path.filter((place, index) => {
    const isFar = Math.hypot(place[0] - last[0], place[1] - last[1]) > TOLERANCE;
    if (isFar) last = place;
    return isFar || index === 0 || index === path.length - 1;
  }) as GeoJSON.Position[];
};

/** Drops repeated points: a segment of length 0 has no direction. */
const isNotRepeated = ([lon, lat]: Position, index: number, path: readonly Position[]) =>
  index === 0 || lon !== path[index - 1][0] || lat !== path[index - 1][1];

const createRing = (path: readonly Position[], offset: number) => {
  const right = shiftToRight(path, offset);
  const ring = [...right, ...shiftToRight(path, -offset).reverse(), right[0]];
  return ring.map((position) => position.map((value) => reducePrecision(value, 3)));
};

const KM_PER_DEGREE = 111.195;
/** Limits the outer corner of sharp turns, which would otherwise lie far away from the route. */
const MIN_CORNER_DIVISOR = 0.25;

/** Shifts the path by `offset` kilometres to its right. */
const shiftToRight = (path: readonly Position[], offset: number) =>
  path.map(([lon, lat], index) => {
    const before = index > 0 ? getRightVector(path[index - 1], path[index]) : undefined;
    const after =
      index < path.length - 1 ? getRightVector(path[index], path[index + 1]) : undefined;
    const [a, b] = [before ?? after!, after ?? before!];
    // Both sides of the corner stay as far away as the straight parts.
    const shiftDistance =
      offset / Math.max(MIN_CORNER_DIVISOR, 1 + a.east * b.east + a.north * b.north);
    return [
      lon + ((a.east + b.east) * shiftDistance) / (KM_PER_DEGREE * getLongitudeScale(lat)),
      lat + ((a.north + b.north) * shiftDistance) / KM_PER_DEGREE,
    ];
  });

/** The unit vector that points to the right of the way between two points. */
const getRightVector = (from: Position, to: Position) => {
  const east = (to[0] - from[0]) * getLongitudeScale((from[1] + to[1]) / 2);
  const north = to[1] - from[1];
  const length = Math.hypot(east, north);
  return {east: north / length, north: -east / length};
};

/** Degrees of longitude are shorter the further north they are. */
const getLongitudeScale = (latitude: number) => Math.cos((latitude * Math.PI) / 180);
