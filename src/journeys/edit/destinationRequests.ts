import type {CreateDestinationRequest, MultiLanguageField} from '@/api/apiV2/types.gen';
import type {JourneyItem} from '../data/journeyItem';

/** The destinations of a new journey. The service finds the position of sites by their code. */
export const mapDestinations = (items: readonly JourneyItem[]): CreateDestinationRequest[] =>
  items.map((item) => {
    const {name: title, nights, sitecode, osmId} = item;
    if (sitecode) return {sitecode, title, nights};
    const geoLocation = toGeoLocation(item) ?? null;
    if (!osmId) return {title, nights, geoLocation};
    return {
      osmId,
      title,
      nights,
      geoLocation,
      city: toMultiLanguageField(item.cityTranslations) ?? null,
      region: toMultiLanguageField(item.regionTranslations) ?? null,
      country: toMultiLanguageField(item.countryTranslations) ?? null,
      countryCode: item.countryCode ?? null,
    };
  });

/** For a destination that is added to a saved journey. */
export const mapJourneyItemToCreateDestination = (item: JourneyItem): CreateDestinationRequest => ({
  ...toDestinationPlace(item),
  nights: item.nights,
  countryCode: item.countryCode,
});

/** The place of a destination in a saved journey. Null deletes the value of the previous place. */
export const toDestinationPlace = (item: JourneyItem) => ({
  title: item.name,
  sitecode: item.sitecode ?? null,
  osmId: item.osmId ?? null,
  geoLocation: toGeoLocation(item),
  ...(item.osmId && {
    city: toMultiLanguageField(item.cityTranslations),
    region: toMultiLanguageField(item.regionTranslations),
    country: toMultiLanguageField(item.countryTranslations),
  }),
});

export const toMultiLanguageField = (names?: MultiLanguageField | null | '') => names || undefined;

export const toGeoLocation = ({latitude, longitude}: JourneyItem) =>
  latitude === undefined || longitude === undefined ? undefined : {lat: latitude, lon: longitude};
