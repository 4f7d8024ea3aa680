import {useEffect} from 'react';
import {preload} from 'swr';
import {useAfterFirstPicture} from '@/core/hooks/useAfterFirstPicture';
import {useIntl} from '@/i18n/IntlProvider';
import {buildJourneysCacheKey} from './data/cacheKeys';
import {searchJourneys} from './data/searchJourneys';

/** Asks for the journeys that the overview opens with, once nothing of the start has to wait for them. */
export function usePrefetchJourneys() {
  const {locale} = useIntl();
  const isDue = useAfterFirstPicture();
  useEffect(() => {
    if (!isDue) return;
    const query = {sortBy: 'relevance'} as const;
    const request = preload(buildJourneysCacheKey(locale, query), () =>
      searchJourneys(query, locale),
    );
    // The list asks again by itself.
    request.catch(() => {});
  }, [isDue, locale]);
}
