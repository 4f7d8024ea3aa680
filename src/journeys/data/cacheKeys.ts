import type {Locale} from '@/core/configs/configsSlice';
import type {JourneysQuery} from './journeysQuery';

// The first element of a key names its family: whoever changes a journey finds all entries by it.
// Users are named by their id: tokens change every hour, and belong in no key.

export const ME_JOURNEYS_CACHE_KEY = 'me-journeys';
export const JOURNEY_CACHE_KEY = 'journey';
export const JOURNEY_PERMALINK_CACHE_KEY = 'journey-permalink';
export const JOURNEYS_CACHE_KEY = 'journeys';
export const JOURNEYS_BY_IDS_CACHE_KEY = 'journeys-by-ids';

/** The preload and the first list only share an answer if they get the same key here. */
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
