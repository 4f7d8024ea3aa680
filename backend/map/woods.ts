import {contours} from 'd3-contour';
import type {Feature, MultiPolygon} from 'geojson';
import {lazy} from '../memoize';
import {project, type TileId} from './geometry';
import {smoothNoise, mix} from './noise';
import {readData} from './shapes';

/** Invented woods: they grow where a noise function is high, and end at the coast. */
export const woods = ({z, x, y}: TileId): Feature<MultiPolygon>[] => {
  const size = 2 ** -z;
  const detail = Math.min(7, Math.max(3, z - 5));
  const place = (column: number, row: number) => [
    (x + (column - MARGIN) / CELLS) * size,
    (y + (row - MARGIN) / CELLS) * size,
  ];

  const density = Array.from({length: GRID_SIZE * GRID_SIZE}, (_, n) => {
    const [left, top] = place(n % GRID_SIZE, Math.floor(n / GRID_SIZE));
    const land = landAt(left, top);
    return land ? treeDensityAt(left, top, detail) - (1 - land) / 2 : 0;
  });
  const [{coordinates}] = contours().size([GRID_SIZE, GRID_SIZE]).thresholds([MIN_TREE_DENSITY])(
    density,
  );
  // Contours refer to the middle of cells.
  const outlines = coordinates.map((area) =>
    area.map((ring) => ring.map(([column, row]) => place(column - 0.5, row - 0.5))),
  );
  const geometry = {type: 'MultiPolygon' as const, coordinates: outlines};
  return [{type: 'Feature', properties: {}, geometry}];
};

const CELLS = 64;
const MARGIN = 2;
const GRID_SIZE = CELLS + 2 * MARGIN + 1;
const MIN_TREE_DENSITY = 0.56;

const treeDensityAt = (x: number, y: number, detail: number) => {
  let sum = 0.16 * (smoothNoise(x * 260, y * 260, 9) - 0.5);
  for (let level = 0, scale = 3200, weight = 0.5; level < detail; level++) {
    sum += weight * smoothNoise(x * scale, y * scale, level);
    scale *= 2.1;
    weight *= 0.52;
  }
  const [isNorth, isSouth] = [y < 0.29, y > 0.38];
  return sum + (isNorth ? 0.05 : 0) - (isSouth ? 0.05 : 0);
};

const landMask = lazy(() => readData('landMask.bin'));
const MASK_SIZE = {columns: 4000, rows: 3909};
const [WEST, NORTH] = project(-32, 71.6);
const [EAST] = project(46, 71.6);

/** 1 on land, 0 on water, in between along the shore. */
const landAt = (x: number, y: number) => {
  const column = ((x - WEST) / (EAST - WEST)) * MASK_SIZE.columns - 0.5;
  const row = ((y - NORTH) / (EAST - WEST)) * MASK_SIZE.columns - 0.5;
  const [left, top] = [Math.floor(column), Math.floor(row)];
  return mix(
    mix(isLand(left, top), isLand(left + 1, top), column - left),
    mix(isLand(left, top + 1), isLand(left + 1, top + 1), column - left),
    row - top,
  );
};

const isLand = (column: number, row: number) => {
  if (column < 0 || row < 0 || column >= MASK_SIZE.columns || row >= MASK_SIZE.rows) return 0;
  const bit = row * MASK_SIZE.columns + column;
  return (landMask()[bit >> 3] >> (bit & 7)) & 1;
};
