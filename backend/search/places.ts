import type {
  AddressGeocodeResponse,
  BoundingBox,
  DestinationResponse,
  GeoLocationPreviewResponse,
} from '@/api/search/types.gen';
import {ZOOM_LEVEL} from '@/core/zoomLevels';
import type {Box, Locale, Place, Point} from '../world/model';
import {world} from '../world/world';
import {distanceBetween} from './geo';
import {placeWithParents, slug} from './names';

/** Finds the place for a path such as "/nederland/utrecht/zeist" or "/nederland". */
export const findDestination = (path: string, locale: Locale): DestinationResponse | undefined => {
  const place = path
    .split('/')
    .filter(Boolean)
    .reduce<Place | null | undefined>((parent, name) => {
      const matchesName = ({parentIds, names}: Place) =>
        parentIds[0] === parent?.id && slug(names[locale]) === slug(name);
      return parent === null ? null : (world.places.find(matchesName) ?? null);
    }, undefined);
  if (!place) return undefined;

  const {type, lat, lon, box} = place;
  return {
    type,
    lat,
    lon,
    countryId: `${placeWithParents(place).at(-1)!.id}`,
    // Cities have no box, so that the map also shows the sites around them.
    boundingBox: type === 'city' ? undefined : toCorners(box),
    zoom: ZOOM_LEVEL[type],
  };
};

/** The names of the city, region and country at a point. Undefined far out at sea. */
export const namePlacesAt = (
  point: Point,
  locale: Locale,
): GeoLocationPreviewResponse | undefined => {
  const nearest = nearestTown(point);
  if (!nearest) return undefined;
  const [city, region, country] = placeWithParents(nearest);
  return {
    city: city.names[locale],
    region: region.names[locale],
    country: country.names[locale],
    translations: [country, region, city].map(({id, type, names}) => ({
      type,
      osmId: id,
      translations: names,
    })),
  };
};

/** Only points at a site have a street address. All others get just their city and country. */
export const findAddress = (point: Point, locale: Locale): AddressGeocodeResponse => {
  const city = nearestTown(point);
  if (!city) return {};
  const site = world.sites.find((each) => distanceBetween(point, each) < SITE_RADIUS);
  return {
    street: site?.address.street,
    houseNumber: site?.address.houseNumber || undefined,
    postalCode: site?.address.postalCode,
    city: city.names[locale],
    country: placeWithParents(city).at(-1)!.names[locale],
  };
};

export const toCorners = ({north, west, south, east}: Box): BoundingBox => ({
  top_left: {lat: north, lon: west},
  bottom_right: {lat: south, lon: east},
});

export const nearestTown = (point: Point) => {
  let nearest: Place | undefined;
  let least = MAX_TOWN_DISTANCE;
  for (const place of world.places) {
    // Comparing latitudes first avoids most of the slow distance calculations.
    if (place.type !== 'city' || Math.abs(place.lat - point.lat) * METRES_PER_DEGREE > least)
      continue;
    const distance = distanceBetween(point, place);
    if (distance < least) [nearest, least] = [place, distance];
  }
  return nearest;
};

/** In metres, like the two below. */
const SITE_RADIUS = 250;
const MAX_TOWN_DISTANCE = 50_000;
const METRES_PER_DEGREE = 111_000;
