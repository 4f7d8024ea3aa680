import {unwrapResponse} from '@/api/unwrapResponse';
import {getSearchResultsPreview} from '@/api/search';
import type {
  GeoLocationPreviewResponse,
  GetSearchResultsPreviewResponse,
} from '@/api/search/types.gen';
import type {Locale} from '@/core/configs/configsSlice';
import {log} from '@/core/log';
import {translationsOf, type JourneyItem} from './journeyItem';

/** The names of the city, region and country around a point. */
export async function fetchPlaceNames(lat: number, lon: number, locale: Locale) {
  const headers = {'accept-language': locale};
  const request = getSearchResultsPreview({query: {lat, lon}, headers});
  const data = await unwrapResponse(request, 'Error fetching bookable locations');
  if (!data) throw new Error('No data received from search results preview');
  return data;
}

/** The same endpoint also returns previews of sites. */
export const isGeoPreviewData = (
  response: GetSearchResultsPreviewResponse | undefined,
): response is GeoLocationPreviewResponse =>
  !!response && ['city', 'region', 'country'].every((name) => name in response);

/** Adds missing place names before a save. If they can't be loaded, the item stays unchanged. */
export const enrichJourneyItemsWithOsmTranslations = (
  items: readonly JourneyItem[],
  locale: Locale,
) => Promise.all(items.map((item) => addPlaceNames(item, locale)));

async function addPlaceNames(item: JourneyItem, locale: Locale): Promise<JourneyItem> {
  const {cityTranslations, regionTranslations, countryTranslations, osmId} = item;
  const {latitude, longitude} = item;
  const isNamed = cityTranslations && regionTranslations && countryTranslations;
  if (isNamed || !osmId || latitude === undefined || longitude === undefined) return item;
  try {
    const response = await fetchPlaceNames(latitude, longitude, locale);
    if (!('translations' in response)) return item;
    const found = translationsOf(response.translations);
    return {
      ...item,
      cityTranslations: cityTranslations ?? found.cityTranslations,
      regionTranslations: regionTranslations ?? found.regionTranslations,
      countryTranslations: countryTranslations ?? found.countryTranslations,
    };
  } catch (error) {
    log.warn('The translated names of a place could not be loaded', error);
    return item;
  }
}
