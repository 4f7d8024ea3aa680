import {promisify} from 'node:util';
import {gzip} from 'node:zlib';
import {geoJSONToTile, type GeoJSONVTTile} from '@maplibre/geojson-vt';
import {fromGeojsonVt} from '@maplibre/vt-pbf';
import type {Feature} from 'geojson';
import {memoize} from '../memoize';
import type {TileId} from './geometry';
import {borders, lakes, land, rivers, sea} from './ground';
import {countryNames, places} from './places';
import {roads} from './roads';
import {streets} from './streets';
import {townAreas} from './towns';
import {woods} from './woods';

/** The zoom levels with tiles. Above them, map libraries enlarge the tiles of the last level. */
export const ZOOMS = {min: 3, max: 14};

/** For each layer, its first and last zoom, and a function that finds its features for a tile. */
const LAYERS: Record<string, [from: number, to: number, features: (tile: TileId) => Feature[]]> = {
  sea: [0, 14, sea],
  land: [0, 14, land],
  wood: [7, 14, woods],
  town: [8, 14, townAreas],
  street: [12, 14, streets],
  lake: [0, 14, lakes],
  river: [0, 14, rivers],
  border: [0, 14, borders],
  road: [5, 14, roads],
  place: [0, 14, places],
  country: [0, 6, countryNames],
};

/** A vector tile in the format that map libraries read, compressed with gzip. */
export const vectorTile = memoize(2000, async (z: number, x: number, y: number) =>
  promisify(gzip)(fromGeojsonVt(layersOf({z, x, y}), {version: 2, extent: EXTENT}), {level: 4}),
);

export type Layers = Record<string, GeoJSONVTTile>;

/** The features of a tile by layer, in tile units (see `EXTENT`). */
export const layersOf = (tile: TileId) => {
  const found: Layers = {};
  for (const [name, [from, to, features]] of Object.entries(LAYERS)) {
    if (tile.z < from || tile.z > to) continue;
    const collection = {type: 'FeatureCollection' as const, features: features(tile)};
    const content = geoJSONToTile(collection, tile.z, tile.x, tile.y, TILE_OPTIONS);
    if (content.features.length) found[name] = content;
  }
  return found;
};

export const EXTENT = 4096;
const TILE_OPTIONS = {
  coordinates: 'unitSquare',
  wrap: false,
  clip: true,
  maxZoom: ZOOMS.max,
  extent: EXTENT,
  buffer: 64,
} as const;
