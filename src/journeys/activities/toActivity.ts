import type {CreateActivityRequest} from '@/api/apiV2/types.gen';
import {toMultiLanguageField} from '../data/destinationRequests';
import type {JourneyItem} from '../data/journeyItem';

/** What was picked, as something to do at a stop. */
export const toActivity = ({
  name,
  osmId,
  latitude: lat,
  longitude: lon,
  cityTranslations,
  regionTranslations,
  countryTranslations,
  countryCode,
}: JourneyItem): CreateActivityRequest => ({
  title: name,
  // The service names it by this id, and without a country it couldn't.
  osmId: countryTranslations ? osmId : undefined,
  geoLocation: lat === undefined || lon === undefined ? undefined : {lat, lon},
  city: toMultiLanguageField(cityTranslations),
  region: toMultiLanguageField(regionTranslations),
  country: toMultiLanguageField(countryTranslations),
  countryCode,
});
