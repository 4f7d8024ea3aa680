import type {CreateActivityRequest} from '@/api/apiV2/types.gen';
import {toGeoLocation, toMultiLanguageField} from '../edit/destinationRequests';
import type {JourneyItem} from '../data/journeyItem';

export const toActivity = (item: JourneyItem): CreateActivityRequest => ({
  title: item.name,
  // With an OSM id, the service also needs the country, or it can't name the place.
  osmId: item.countryTranslations ? item.osmId : undefined,
  geoLocation: toGeoLocation(item),
  city: toMultiLanguageField(item.cityTranslations),
  region: toMultiLanguageField(item.regionTranslations),
  country: toMultiLanguageField(item.countryTranslations),
  countryCode: item.countryCode,
});
