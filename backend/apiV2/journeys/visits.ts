import {randomUUID} from 'node:crypto';
import type {Coordinate, MultiLanguageField} from '@/api/apiV2/types.gen';
import {siteBySitecode} from '../../apiV1/lookUp';
import {refuse} from '../../contract/refuse';
import {pointOf} from '../../journeys/geography';
import type {PlaceNames, Visit} from '../../journeys/model';

/**
 * The fields of a stop or an activity in a request. Missing fields keep their old value, and so
 * does null, except that it removes `sitecode` and `osmId`.
 */
export interface VisitFields {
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

export const newVisit = (given: VisitFields): Visit =>
  changeVisit({id: randomUUID(), title: '', photos: []}, given);

export const changeVisit = <Kind extends Visit>(visit: Kind, given: VisitFields): Kind => {
  const {sitecode = visit.sitecode, osmId = visit.osmId, geoLocation, description} = given;
  if (sitecode && osmId) refuse(400, 400, 'A place is a site or a place of the map, not both');
  if (sitecode && sitecode !== visit.sitecode) siteBySitecode(sitecode);
  const title = given.title?.trim() ?? visit.title;
  if (!title) refuse(400, 400, 'A place needs a title');
  const isOtherPlace = sitecode !== visit.sitecode || osmId !== visit.osmId;
  return {
    ...visit,
    title,
    description: description ?? visit.description,
    sitecode: sitecode ?? undefined,
    osmId: osmId ?? undefined,
    point: geoLocation ?? visit.point,
    // The names of the old place don't fit a new one.
    names: {...(isOtherPlace ? undefined : visit.names), ...namesIn(given)},
  };
};

/** Stops need a position, because the route leads through them. Activities don't. */
export const requirePosition = <Kind extends Visit>(stop: Kind) =>
  pointOf(stop) ? stop : refuse(400, 400, 'A stop needs a position');

const namesIn = ({city, region, country, countryCode}: VisitFields): PlaceNames => ({
  ...(city && {city}),
  ...(region && {region}),
  ...(country && {country}),
  ...(countryCode && {countryCode}),
});
