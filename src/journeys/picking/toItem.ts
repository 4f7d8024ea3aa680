import type {GeoLocationTranslation} from '@/api/search/types.gen';
import type {Coordinate, MarkerItem} from '@/map/mapState';
import type {PoiPreview} from '@/locations/cards/poiPreview';
import {
  transformPlaceToJourneyItem,
  transformPoiToJourneyItem,
  translationsOf,
  type JourneyItem,
} from '../data/journeyItem';
import type {JourneyPick} from '../journeyParams';
import {getCoordinateKey, getCoordinateText} from '../map/coordinates';

/** What is known of the town around a picked place or point. */
export type Surroundings = {
  translations?: readonly GeoLocationTranslation[];
  cityOsmId?: number;
};

/** Prefers type and position of the site's pin. Sites found by the search may not have a pin. */
export const toSiteItem = (site: PoiPreview, pin?: MarkerItem): JourneyItem =>
  transformPoiToJourneyItem(
    site,
    pin?.type ?? site.type ?? 'camping',
    String(site.sitecode),
    pin ?? toPosition(site),
  );

type Options = {
  countryName?: string;
  /** If `osmId` is missing, use the town's OSM id before the one contained in the place's `id`. */
  prefersCityOsmId?: boolean;
};

export const toPlaceItem = (
  place: JourneyPick,
  {translations, cityOsmId}: Surroundings,
  {countryName = '', prefersCityOsmId = false}: Options,
) => {
  const idOfPlace = /^osm-(.+)/.exec(place.id ?? '')?.[1];
  const fallbacks = prefersCityOsmId ? [cityOsmId, idOfPlace] : [idOfPlace, cityOsmId];
  return transformPlaceToJourneyItem(
    {name: place.name ?? '', type: place.type ?? 'city'},
    countryName,
    place.countryCode,
    [place.osmId, ...fallbacks].find(Boolean),
    toPosition(place),
    translations,
  );
};

export const toPointItem = (
  coordinate: Coordinate,
  name: string,
  {translations, cityOsmId}: Surroundings,
): JourneyItem => ({
  id: `point-${getCoordinateKey(coordinate)}`,
  name: name.trim(),
  location: getCoordinateText(coordinate),
  nights: 1,
  pinIcon: 'city_pin',
  osmId: cityOsmId === undefined ? undefined : String(cityOsmId),
  ...coordinate,
  ...translationsOf(translations),
});

const toPosition = ({location}: Pick<JourneyPick, 'location'>) => ({
  latitude: location?.lat,
  longitude: location?.lon,
});
