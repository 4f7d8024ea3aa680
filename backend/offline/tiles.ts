import {project, type TileId} from '../map/geometry';
import {rasterTile} from '../map/rasterTile';
import type {Point} from '../world/model';
import type {CountryContent} from './countries';

const ZOOMS = {min: 6, max: 12};
/** Up to this zoom, the whole country is included; above it, only the surroundings of its sites. */
const WHOLE_COUNTRY_ZOOM = 9;

/** The tiles of a country, by file name in the archive. */
export const tilesOf = ({sites, places}: CountryContent) => {
  const tiles = new Map<string, TileId>();
  for (let z = ZOOMS.min; z <= ZOOMS.max; z++) {
    for (const point of z > WHOLE_COUNTRY_ZOOM ? sites : [...sites, ...places]) {
      for (const tile of tilesAround(point, z)) tiles.set(`${z}/${tile.x}/${tile.y}.png`, tile);
    }
  }
  return tiles;
};

export const drawTiles = async (country: CountryContent) => {
  const drawn: Record<string, Uint8Array> = {};
  // Sorted so that neighbouring tiles are drawn one after the other: they share cached data.
  const tiles = [...tilesOf(country)].sort(([, a], [, b]) => a.z - b.z || a.x - b.x || a.y - b.y);
  // Draws the next tiles while these are encoded. The app gives up after a minute without data, and
  // one by one, the tiles of France can take that long.
  for (let start = 0; start < tiles.length; start += BATCH) {
    const batch = tiles.slice(start, start + BATCH);
    const images = await Promise.all(batch.map(([, {z, x, y}]) => rasterTile(z, x, y)));
    batch.forEach(([name], index) => (drawn[name] = images[index]));
  }
  return drawn;
};
const BATCH = 16;

/** The tile that a point lies in, and the three nearest to it. */
const tilesAround = ({lat, lon}: Point, z: number): TileId[] => {
  const [x, y] = project(lon, lat).map((part) => part * 2 ** z);
  const halves = [-0.5, 0.5];
  return halves.flatMap((right) =>
    halves.map((down) => ({z, x: Math.floor(x + right), y: Math.floor(y + down)})),
  );
};
