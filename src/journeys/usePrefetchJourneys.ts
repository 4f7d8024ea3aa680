import {useEffect} from 'react';
import {preload, unstable_serialize, useSWRConfig} from 'swr';
import {useIntl} from '@/i18n/IntlProvider';
import {buildJourneysCacheKey} from './data/cacheKeys';
import {searchJourneys} from './data/searchJourneys';

/** Delay in ms, so that the requests of the first screen go first. */
const PREFETCH_DELAY = 1000;
/** Must be the same as the overview's first query. */
const QUERY = {sortBy: 'relevance'} as const;

/** Loads the journeys of the overview after the app has started, so that it opens faster. */
export function usePrefetchJourneys(hasStarted: boolean) {
  const {locale} = useIntl();
  const {cache} = useSWRConfig();
  useEffect(() => {
    if (!hasStarted) return undefined;
    const timer = setTimeout(() => {
      const key = buildJourneysCacheKey(locale, QUERY);
      // The overview is already open and has sent the request itself.
      if (cache.get(unstable_serialize([...key]))) return;
      // If this fails, the overview sends the request again.
      preload(key, () => searchJourneys(QUERY, locale)).catch(() => {});
    }, PREFETCH_DELAY);
    return () => clearTimeout(timer);
  }, [hasStarted, locale, cache]);
}
