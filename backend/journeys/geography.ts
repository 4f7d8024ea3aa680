import {routePath} from '../pictures/paths';
import {memoize} from '../memoize';
import {nearestTown} from '../search/places';
import {placeWithParents} from '../search/names';
import type {Place, Point} from '../world/model';
import {world} from '../world/world';
import type {Journey, PlaceNames, Visit} from './model';

export const siteOf = ({sitecode}: Pick<Visit, 'sitecode'>) =>
  sitecode ? world.siteBySitecode(Number(sitecode)) : undefined;

const placeOf = ({osmId}: Visit) => (osmId ? world.placeById(Number(osmId)) : undefined);

/** Absent for an activity that has only a title. */
export const pointOf = (visit: Visit): Point | undefined => {
  const {lat, lon} = siteOf(visit) ?? visit.point ?? placeOf(visit) ?? {};
  return lat === undefined || lon === undefined ? undefined : {lat, lon};
};

/** The positions that the route leads through. */
export const pointsOf = (stops: readonly Visit[]) => stops.flatMap((stop) => pointOf(stop) ?? []);

/** The path of a picture of the route. Undefined if fewer than two stops have a position. */
export const routePictureOf = ({stops}: Journey) => {
  const points = pointsOf(stops);
  return points.length > 1 ? routePath(points) : undefined;
};

/** The city, region and country in which a stop or an activity lies, as far as they are known. */
export const placeNamesOf = (visit: Visit): PlaceNames => {
  const site = siteOf(visit);
  if (site) return toNames(world.placeById(site.cityId));
  // For points on the map, the app sends the country's names but not its code.
  if (visit.names?.country && visit.names.countryCode) return visit.names;
  const place = placeOf(visit);
  if (place) return {...toNames(place), ...visit.names};
  const point = pointOf(visit);
  return {...(point && toNames(cachedNearestTown(point.lat, point.lon))), ...visit.names};
};

/** The countries of all stops, without duplicates, in the order of the journey. */
export const countriesOf = ({stops}: Journey) => {
  const countries = new Map<string, PlaceNames>();
  for (const names of stops.map(placeNamesOf)) {
    const key = names.countryCode ?? names.country?.en;
    if (key && !countries.has(key)) countries.set(key, names);
  }
  return [...countries.values()];
};

const cachedNearestTown = memoize(1000, (lat: number, lon: number) => nearestTown({lat, lon}));

const toNames = (place?: Place): PlaceNames => {
  if (!place) return {};
  const around = placeWithParents(place);
  const named = (type: Place['type']) => around.find((each) => each.type === type)?.names;
  return {
    city: named('city'),
    region: named('region'),
    country: named('country'),
    countryCode: place.countryCode,
  };
};
