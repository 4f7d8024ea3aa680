import type {Locale} from '@/core/configs/configsSlice';
import type {JourneysQuery} from './journeysQuery';

// Cache keys of the requests for journeys. `journeyCaches.ts` finds entries by the first element.
// Identify users by their id, never by their token: tokens change every hour.

export const ME_JOURNEYS_CACHE_KEY = 'me-journeys';
export const JOURNEY_CACHE_KEY = 'journey';
export const JOURNEY_PERMALINK_CACHE_KEY = 'journey-permalink';
export const JOURNEYS_CACHE_KEY = 'journeys';
export const JOURNEYS_BY_IDS_CACHE_KEY = 'journeys-by-ids';

/** `usePrefetchJourneys` and the overview must get the same key, or the list is loaded twice. */
export const buildJourneysCacheKey = (
  locale: Locale,
  query: JourneysQuery,
  journeyIds?: readonly string[],
) => {
  const key = [JOURNEYS_CACHE_KEY, locale, JSON.stringify(query)] as const;
  return journeyIds?.length === 0
    ? key
    : ([...key, 'favorites', journeyIds?.join(',') ?? ''] as const);
};
