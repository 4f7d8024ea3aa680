import type {Feature, MultiLineString, Position} from 'geojson';
import {boxOf, type Box, type TileId} from './geometry';
import {random} from './noise';
import {distanceToEdge, townsNear, type Town} from './towns';

/** Invented streets: a bent grid, drawn where a town lies. Every fifth is a main street. */
export const streets = (tile: TileId): Feature<MultiLineString>[] => {
  const box = boxOf(tile, MARGIN);
  const near = townsNear(tile, MARGIN);
  if (!near.length) return [];
  const lines = [...gridLines(box, near, 'south'), ...gridLines(box, near, 'east')];
  return [false, true].map((isMain) => ({
    type: 'Feature',
    properties: {isMain},
    geometry: {
      type: 'MultiLineString',
      coordinates: lines.filter((line) => line.isMain === isMain).map((line) => line.points),
    },
  }));
};

const MARGIN = 0.02;
/** About 100 metres in the middle of Europe. */
const BLOCK = 2 ** -18;
/** The bends can shift a street by up to this many blocks. */
const MAX_BEND_BLOCKS = 14;

const gridLines = (box: Box, near: Town[], heading: 'south' | 'east') => {
  const columns = [
    Math.floor(box.west / BLOCK) - MAX_BEND_BLOCKS,
    Math.ceil(box.east / BLOCK) + MAX_BEND_BLOCKS,
  ];
  const rows = [
    Math.floor(box.north / BLOCK) - MAX_BEND_BLOCKS,
    Math.ceil(box.south / BLOCK) + MAX_BEND_BLOCKS,
  ];
  const [across, along] = heading === 'south' ? [columns, rows] : [rows, columns];
  const seed = heading === 'south' ? 1 : 2;
  const crossing = (street: number, block: number) =>
    heading === 'south' ? bend(street * BLOCK, block * BLOCK) : bend(block * BLOCK, street * BLOCK);

  const lines: {isMain: boolean; points: Position[]}[] = [];
  for (let street = across[0]; street <= across[1]; street++) {
    if (random(street, seed) < 0.12) continue;
    const isMain = street % 5 === 0;
    let points: Position[] = [];
    let from = crossing(street, along[0]);
    for (let block = along[0]; block < along[1]; block++) {
      const to = crossing(street, block + 1);
      const middle = [(from[0] + to[0]) / 2, (from[1] + to[1]) / 2];
      const isGap = !isMain && random(street + seed * 7, block) < 0.16;
      if (isGap || !isInside(middle, box) || !near.some((town) => isBuiltUp(middle, town))) {
        points = [];
      } else if (points.length) {
        points.push(to);
      } else {
        points = [from, to];
        lines.push({isMain, points});
      }
      from = to;
    }
  }
  return lines;
};

const WAVE = (2 * Math.PI) / (62 * BLOCK);
const bend = (x: number, y: number): Position => [
  x + BLOCK * (5.5 * Math.sin(y * WAVE + 1) + 3.85 * Math.sin(x * WAVE * 0.6 + y * WAVE * 0.4)),
  y +
    BLOCK * (5.5 * Math.sin(x * WAVE * 0.9 + 2) + 3.3 * Math.sin(y * WAVE * 0.7 - x * WAVE * 0.3)),
];

const isInside = ([x, y]: Position, {west, east, north, south}: Box) =>
  x > west - BLOCK && x < east + BLOCK && y > north - BLOCK && y < south + BLOCK;

const isBuiltUp = ([x, y]: Position, town: Town) => {
  const [right, down] = [x - town.x, y - town.y];
  const distance = Math.hypot(right, down);
  if (distance > town.radius * 1.3) return false;
  return distance < distanceToEdge(town, Math.atan2(down, right)) * 0.97;
};
