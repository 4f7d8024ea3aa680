import {useEffect} from 'react';
import {preload, unstable_serialize, useSWRConfig} from 'swr';
import {useIntl} from '@/i18n/IntlProvider';
import {buildJourneysCacheKey} from './data/cacheKeys';
import {searchJourneys} from './data/searchJourneys';

/** In ms. Until then the first screen has the network to itself. */
const HEAD_START = 1000;
/** What the overview opens with. */
const QUERY = {sortBy: 'relevance'} as const;

/** Asks for the journeys of the overview once the app has started, so that they are there when it opens. */
export function usePrefetchJourneys(hasStarted: boolean) {
  const {locale} = useIntl();
  const {cache} = useSWRConfig();
  useEffect(() => {
    if (!hasStarted) return undefined;
    const timer = setTimeout(() => {
      const key = buildJourneysCacheKey(locale, QUERY);
      // An overview that is open already has asked itself.
      if (cache.get(unstable_serialize([...key]))) return;
      // It also asks again if this fails.
      preload(key, () => searchJourneys(QUERY, locale)).catch(() => {});
    }, HEAD_START);
    return () => clearTimeout(timer);
  }, [hasStarted, locale, cache]);
}
