import type {Feature} from 'geojson';
import {lazy} from '../memoize';
import {boxOf, createFinder, type TileId} from './geometry';
import {readShapes, type Shape} from './shapes';

type Layer = (tile: TileId) => Feature[];

/** Covers the whole tile, below the land. Holes for the land would show gaps between tiles. */
export const sea: Layer = (tile) => {
  const {west, north, east, south} = boxOf(tile, 0.05);
  const ring = [
    [west, north],
    [east, north],
    [east, south],
    [west, south],
    [west, north],
  ];
  return [{type: 'Feature', properties: {}, geometry: {type: 'Polygon', coordinates: [ring]}}];
};

/** Below this zoom, the land has less detail, because one tile shows a whole continent. */
const DETAILED_FROM_ZOOM = 6;
export const land: Layer = (tile) =>
  (tile.z < DETAILED_FROM_ZOOM ? landFromAfar(tile) : landFromNear(tile)).map(toPolygon);

/** The smallest lakes that are shown, in hectares, by zoom. From zoom 10 on, all are shown. */
const MIN_LAKE_HECTARES = [50_000, 30_000, 15_000, 8_000, 4_000, 2_000, 900, 400, 160, 80];
export const lakes: Layer = (tile) =>
  allLakes(tile)
    .filter(({size}) => size >= (MIN_LAKE_HECTARES[Math.floor(tile.z)] ?? 0))
    .map(toPolygon);

export const rivers: Layer = (tile) => allRivers(tile).map(line);
export const borders: Layer = (tile) => allBorders(tile).map(line);

/** Finds the shapes of a file that lie in a tile or near it. */
const shapesIn = (file: string) => {
  const finder = lazy(() => createFinder(readShapes(file), ({box}) => box));
  return (tile: TileId) => finder()(boxOf(tile, 0.05));
};
const landFromAfar = shapesIn('landFromAfar.pbf');
const landFromNear = shapesIn('land.pbf');
const allLakes = shapesIn('lakes.pbf');
const allRivers = shapesIn('rivers.pbf');
const allBorders = shapesIn('borders.pbf');

const toPolygon = ({rings}: Shape): Feature => ({
  type: 'Feature',
  properties: {},
  geometry: {type: 'Polygon', coordinates: rings()},
});

const line = ({rings}: Shape): Feature => ({
  type: 'Feature',
  properties: {},
  geometry: {type: 'MultiLineString', coordinates: rings()},
});
