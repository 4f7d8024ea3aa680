import type {
  ActivityResponse,
  DestinationResponse,
  MultiLanguageField,
} from '@/api/apiV2/types.gen';
import type {GeoLocationTranslation} from '@/api/search/types.gen';
import type {IconName} from '@/ui/Icon';

type PinIcon = Extract<IconName, 'pin_tent' | 'pin_truck' | 'pin_install' | 'city_pin'>;

type Point = {
  /** Unique within one list of items. */
  id: string;
  /** The stop's id at the service. Undefined until it has been saved. */
  destinationId?: string;
  name: string;
  /** The second line: place and country, or coordinates. */
  location: string;
  nights: number;
  pinIcon: PinIcon;
  /** Always a string, as in the journeys API. */
  sitecode?: string;
  osmId?: string;
  latitude?: number;
  longitude?: number;
  cityTranslations?: MultiLanguageField;
  regionTranslations?: MultiLanguageField;
  countryTranslations?: MultiLanguageField;
  /** Two letters. */
  countryCode?: string;
};

/** One point of a journey. Points made from a saved one also have all fields of its API record. */
export type JourneyItem = Point & Omit<DestinationResponse, keyof Point>;

type Position = {latitude?: number; longitude?: number};

export function transformPlaceToJourneyItem(
  {name, type}: {name: string; type?: string},
  countryName: string,
  countryCode?: string,
  osmId?: string | number,
  {latitude, longitude}: Position = {},
  translations?: readonly GeoLocationTranslation[],
): JourneyItem {
  const knownOsmId = String(osmId ?? '').trim() ? String(osmId) : undefined;
  return {
    id: knownOsmId ?? toGeoId([latitude, longitude], [type, name]),
    name,
    // Offline, the country is unknown.
    location: type === 'city' && countryName ? `${name}, ${countryName}` : name,
    nights: 1,
    pinIcon: 'city_pin',
    osmId: knownOsmId,
    latitude,
    longitude,
    ...translationsOf(translations),
    countryCode,
  };
}

const toGeoId = (position: (number | undefined)[], name: (string | undefined)[]) =>
  ['geo', ...(position.includes(undefined) ? name : position.map((one) => one?.toFixed(5)))].join(
    '-',
  );

/** The names of a place's city, region and country, in all languages. */
export const translationsOf = (translations: readonly GeoLocationTranslation[] = []) => {
  const find = (level: GeoLocationTranslation['type']): MultiLanguageField | undefined =>
    translations.find(({type}) => type === level)?.translations;
  return {
    cityTranslations: find('city'),
    regionTranslations: find('region'),
    countryTranslations: find('country'),
  };
};

export const transformPoiToJourneyItem = (
  {title = '', subtitle = '', sitecode}: {title?: string; subtitle?: string; sitecode?: number},
  type: string | undefined,
  id: string | number,
  {latitude, longitude}: Position,
): JourneyItem => ({
  id: String(id),
  name: title,
  location: subtitle,
  nights: 1,
  pinIcon: getPinIconForType(type),
  sitecode: sitecode === undefined ? undefined : String(sitecode),
  latitude,
  longitude,
});

export const transformDestinationToJourneyItem = (
  destination: DestinationResponse,
  index: number,
): JourneyItem => ({
  ...destination,
  ...toPointFields(destination),
  id: destination.id ?? String(index),
  destinationId: destination.id,
  nights: destination.nights ?? 1,
  pinIcon: destination.type === 'osmLocation' ? 'city_pin' : 'pin_truck',
});

export const transformActivityToJourneyItem = (activity: ActivityResponse): JourneyItem => ({
  ...activity,
  ...toPointFields(activity),
  id: activity.id ?? activity.title ?? 'activity',
  nights: 1,
  pinIcon: 'city_pin',
});

const toPointFields = (record: DestinationResponse | ActivityResponse) => ({
  name: record.title ?? '',
  location: [record.city, record.country].filter(Boolean).join(', ') || (record.title ?? ''),
  sitecode: record.sitecode ?? undefined,
  osmId: record.osmId ?? undefined,
  latitude: record.geoLocation?.lat,
  longitude: record.geoLocation?.lon,
  cityTranslations: record.cityTranslations ?? undefined,
  regionTranslations: record.regionTranslations ?? undefined,
  countryTranslations: record.countryTranslations ?? undefined,
  countryCode: ('countryCode' in record && record.countryCode) || undefined,
});

/** The types of places. All other types are camper sites. */
export const PLACE_TYPE: readonly (string | undefined)[] = ['city', 'country', 'region'];

const getPinIconForType = (type?: string): PinIcon => {
  if (type === 'camping') return 'pin_tent';
  if (type === 'serviceplace') return 'pin_install';
  return PLACE_TYPE.includes(type) ? 'city_pin' : 'pin_truck';
};

export const isDuplicateJourneyItem = (
  items: readonly JourneyItem[],
  name: string,
  location: string,
) => items.some((item) => isSameText(item.name, name) && isSameText(item.location, location));

const isSameText = (one: string, other: string) => one.toLowerCase() === other.toLowerCase();

/**
 * @unused so far. Whether a point is identified by its site code, by its OSM id, or only by its
 * position.
 */
export const getJourneyLocationType = ({sitecode, osmId}: JourneyItem | ActivityResponse) => {
  if (sitecode) return 'location';
  return osmId ? 'osmlocation' : 'geolocation';
};
