import type {CreateActivityRequest} from '@/api/apiV2/types.gen';
import {positionOf, toMultiLanguageField} from '../data/destinationRequests';
import type {JourneyItem} from '../data/journeyItem';

/** What was picked, as something to do at a stop. */
export const toActivity = (item: JourneyItem): CreateActivityRequest => ({
  title: item.name,
  // The service names it by this id, and without a country it couldn't.
  osmId: item.countryTranslations ? item.osmId : undefined,
  geoLocation: positionOf(item),
  city: toMultiLanguageField(item.cityTranslations),
  region: toMultiLanguageField(item.regionTranslations),
  country: toMultiLanguageField(item.countryTranslations),
  countryCode: item.countryCode,
});
