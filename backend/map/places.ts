import type {Feature, Point} from 'geojson';
import {lazy} from '../memoize';
import {countries} from './countries';
import {boxOf, createFinder, project, type Box, type TileId} from './geometry';
import {towns} from './towns';

/** The population from which towns have a name on the map, by zoom. From zoom 11 on, all do. */
const MIN_POPULATIONS = [5e6, 4e6, 2e6, 1e6, 6e5, 3.5e5, 1.6e5, 6e4, 2.2e4, 8e3, 3e3];

export const places = (tile: TileId) => placesIn(boxOf(tile), tile.z);

export const placesIn = (box: Box, zoom: number): Feature<Point>[] => {
  const minPopulation = MIN_POPULATIONS[zoom] ?? 0;
  const minCapitalPopulation = zoom < 4 ? minPopulation : Math.min(minPopulation, 50_000);
  return finder()(box)
    .filter(
      ({population, isCapital}) => population >= (isCapital ? minCapitalPopulation : minPopulation),
    )
    .map(({name, population, isCapital, x, y}) => point([x, y], {name, population, isCapital}));
};

const finder = lazy(() =>
  createFinder(towns(), ({x, y}) => ({west: x, east: x, north: y, south: y})),
);

export const countryNames = (): Feature<Point>[] =>
  Object.entries(countries).map(([code, [lon, lat]]) => point(project(lon, lat), {code}));

const point = (coordinates: number[], properties: object): Feature<Point> => ({
  type: 'Feature',
  properties,
  geometry: {type: 'Point', coordinates},
});
