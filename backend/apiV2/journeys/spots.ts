import {randomUUID} from 'node:crypto';
import type {Coordinate, MultiLanguageField} from '@/api/apiV2/types.gen';
import {siteBySitecode} from '../../apiV1/lookUp';
import {refuse} from '../../contract/refuse';
import {pointOf} from '../../journeys/geography';
import type {PlaceNames, Spot} from '../../journeys/model';

/**
 * The fields of a stop or an activity in a request. Missing fields keep their old value, and so
 * does null, except that it removes `sitecode` and `osmId`.
 */
export interface SpotFields {
  sitecode?: string | null;
  osmId?: string | null;
  title?: string | null;
  description?: string | null;
  geoLocation?: Coordinate | null;
  city?: MultiLanguageField | null;
  region?: MultiLanguageField | null;
  country?: MultiLanguageField | null;
  countryCode?: string | null;
}

export const newSpot = (given: SpotFields): Spot =>
  changeSpot({id: randomUUID(), title: '', photos: []}, given);

export const changeSpot = <Kind extends Spot>(spot: Kind, given: SpotFields): Kind => {
  const {sitecode = spot.sitecode, osmId = spot.osmId, geoLocation, description} = given;
  if (sitecode && osmId) refuse(400, 400, 'A place is a site or a place of the map, not both');
  if (sitecode && sitecode !== spot.sitecode) siteBySitecode(sitecode);
  const title = given.title?.trim() ?? spot.title;
  if (!title) refuse(400, 400, 'A place needs a title');
  const isOtherPlace = sitecode !== spot.sitecode || osmId !== spot.osmId;
  return {
    ...spot,
    title,
    description: description ?? spot.description,
    sitecode: sitecode ?? undefined,
    osmId: osmId ?? undefined,
    point: geoLocation ?? spot.point,
    // The names of the old place don't fit a new one.
    names: {...(isOtherPlace ? undefined : spot.names), ...namesIn(given)},
  };
};

/** Stops need a position, because the route leads through them. Activities don't. */
export const requirePosition = <Kind extends Spot>(stop: Kind) =>
  pointOf(stop) ? stop : refuse(400, 400, 'A stop needs a position');

const namesIn = ({city, region, country, countryCode}: SpotFields): PlaceNames => ({
  ...(city && {city}),
  ...(region && {region}),
  ...(country && {country}),
  ...(countryCode && {countryCode}),
});
