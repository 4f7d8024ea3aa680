import {useEffect} from 'react';
import {unstable_serialize, useSWRConfig} from 'swr';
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
  const {cache, mutate} = useSWRConfig();
  useEffect(() => {
    if (!hasStarted) return undefined;
    const key = buildJourneysCacheKey(locale, QUERY);
    // The overview is already open and has sent the request itself.
    const isRequested = () => cache.get(unstable_serialize([...key])) !== undefined;
    const prefetch = async () => {
      if (isRequested()) return;
      const journeys = await searchJourneys(QUERY, locale);
      if (!isRequested()) await mutate(key, journeys, {revalidate: false});
    };
    // SWR's `preload` would keep a failure, and the overview would show it instead of trying again.
    const timer = setTimeout(() => void prefetch().catch(() => {}), PREFETCH_DELAY);
    return () => clearTimeout(timer);
  }, [hasStarted, locale, cache, mutate]);
}
