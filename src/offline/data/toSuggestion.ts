import type {Geolocation, Poi, PoiPrice} from '@/api/apiV1/types.gen';
import {DUVIVOVAVOD_UNKNOWN} from '@/core/constants';
import {foldText} from '@/core/foldText';
import {suggestionsLevels, type SuggestionRow} from '../tables';

/** A site or a place, as in the downloaded archives. */
export type DumpedRecord = Omit<Poi, 'type'> & Omit<Geolocation, 'type'> & {type?: string};

/** The offline search needs a position and a type. */
export const isSearchable = (record: DumpedRecord | null) => {
  const {location, filters, type} = record ?? {};
  return (
    Number.isFinite(location?.lat) && Number.isFinite(location?.lon) && !!(filters?.poiType || type)
  );
};

/**
 * Picks the fields that searches read. Unknown values become null, also where the archives have 0.
 */
export const toSuggestion = (
  id: string,
  record: DumpedRecord,
  package_id: number,
): SuggestionRow => {
  const {location, filters, limitations} = record;
  const title = record.name || 'Untitled';
  const spots = limitations?.numberOfDuvivoVavod ?? null;
  return {
    id,
    level: record.level || suggestionsLevels.POI,
    latitude: location!.lat,
    longitude: location!.lon,
    title,
    folded_title: foldText(title),
    subtitle: record.subtitle ?? null,
    parents: listParents(record),
    short_name: record.shortName || null,
    type: filters?.poiType ? 'poi' : record.type!,
    site_code: record.sitecode || null,
    thumbnail: record.coverPhoto?.url || null,
    properties: JSON.stringify(filters?.properties ?? ''),
    rating: record.rating || null,
    relevance: record.relevance || null,
    number_of_reviews: record.numberOfReviews || null,
    // Here 0 is a real value: no camper spots, or no overnight stay.
    max_camper_spots: spots === DUVIVOVAVOD_UNKNOWN ? null : spots,
    max_camper_length: limitations?.maximumCamperLength || null,
    max_hours_to_stay: limitations?.maximumStay ?? null,
    poi_type: filters?.poiType || null,
    average_price: averageOf(record.prices),
    package_id,
  };
};

const listParents = ({countryId, regionIds, cityId}: DumpedRecord) =>
  [
    countryId && `country-${countryId}`,
    ...(regionIds ?? []).map((id) => `region-${id}`),
    cityId && `city-${cityId}`,
  ]
    .filter(Boolean)
    .join(' ');

const averageOf = (prices?: readonly PoiPrice[] | null) => {
  const known = (prices ?? []).flatMap(({totalPrice}) => totalPrice ?? []);
  return known.length ? known.reduce((sum, price) => sum + price, 0) / known.length : null;
};
