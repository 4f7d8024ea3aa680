import type {Feature, Polygon} from 'geojson';
import {lazy} from '../memoize';
import {readRows} from '../world/data';
import {boxOf, createFinder, project, worldWidth, type Box, type TileId} from './geometry';
import {mix} from './noise';
import {readData} from './shapes';

export interface Town {
  name: string;
  population: number;
  isCapital: boolean;
  x: number;
  y: number;
  /** The radius of the built-up area, before water and random bends change its shape. */
  radius: number;
  /** How far the land reaches in 16 directions. 255 stands for 1.3 times the radius. */
  landReach: Uint8Array;
}

/** The largest first. */
export const towns = lazy(() => {
  const reaches = readData('townReaches.bin');
  const lines = readData('towns.tsv').toString().trimEnd().split('\n');
  return lines.map((line, n): Town => {
    const [name, people, capital, lon, lat] = line.split('\t');
    const [x, y] = project(Number(lon), Number(lat));
    const population = Number(people);
    const km = Math.min(11, 0.28 + Math.sqrt(population) / 210);
    const landReach = reaches.subarray(n * DIRECTIONS, (n + 1) * DIRECTIONS);
    return {
      name,
      population,
      isCapital: capital === '1',
      x,
      y,
      radius: km / worldWidth(y),
      landReach,
    };
  });
});

/**
 * The grounds of camper sites, as tiny towns without a name. Most sites lie outside of towns, where
 * the map would be empty.
 */
const siteGrounds = lazy(() => {
  const landReach = new Uint8Array(DIRECTIONS).fill(255);
  return readRows('sites.tsv').map(([, lat, lon]): Town => {
    const [x, y] = project(Number(lon), Number(lat));
    return {
      name: '',
      population: 0,
      isCapital: false,
      x,
      y,
      radius: 0.09 / worldWidth(y),
      landReach,
    };
  });
});

/** The towns whose built-up area touches a tile. On the last zoom level also the camper sites. */
export const townsNear = (tile: TileId, margin: number) => {
  const box = boxOf(tile, margin);
  return [...findTowns()(box), ...(tile.z < 14 ? [] : findSiteGrounds()(box))];
};

const boxAround = ({x, y, radius}: Town): Box => ({
  west: x - radius * MAX_RADIUS_FACTOR,
  east: x + radius * MAX_RADIUS_FACTOR,
  north: y - radius * MAX_RADIUS_FACTOR,
  south: y + radius * MAX_RADIUS_FACTOR,
});
const findTowns = lazy(() => createFinder(towns(), boxAround));
const findSiteGrounds = lazy(() => createFinder(siteGrounds(), boxAround));

export const townAreas = (tile: TileId): Feature<Polygon>[] =>
  townsNear(tile, 0.05).map((town) => {
    const corners = town.population > 1e5 ? 64 : town.population > 1e4 ? 32 : 14;
    const ring = Array.from({length: corners + 1}, (_, corner) => {
      const angle = ((corner % corners) / corners) * 2 * Math.PI;
      const distance = distanceToEdge(town, angle);
      return [town.x + Math.cos(angle) * distance, town.y + Math.sin(angle) * distance];
    });
    return {type: 'Feature', properties: {}, geometry: {type: 'Polygon', coordinates: [ring]}};
  });

/** The distance from a town's centre to its edge: an irregular circle that ends at the water. */
export const distanceToEdge = ({x, y, radius, landReach}: Town, angle: number) => {
  const irregular =
    1 +
    0.22 * Math.sin(angle * 2 + x * 9e4) +
    0.18 * Math.sin(angle * 3 + y * 9e4) +
    0.1 * Math.sin(angle * 5 + x * 2e5) +
    0.07 * Math.sin(angle * 9 + y * 3e5);
  const direction = ((angle / (2 * Math.PI)) * DIRECTIONS + DIRECTIONS) % DIRECTIONS;
  const before = Math.floor(direction);
  const land =
    mix(landReach[before], landReach[(before + 1) % DIRECTIONS], direction - before) / 255;
  return radius * Math.min(irregular, land * 1.3);
};

const DIRECTIONS = 16;
const MAX_RADIUS_FACTOR = 1.3;
