import useSWR from 'swr';
import type {JourneyHit} from '@/api/journeysSearch/types.gen';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {useIntl} from '@/i18n/IntlProvider';
import {JOURNEYS_BY_IDS_CACHE_KEY} from './cacheKeys';
import type {JourneysSortBy} from './journeysQuery';
import {searchJourneys} from './searchJourneys';

export function useGetJourneysByIds(ids: readonly string[], sortBy: JourneysSortBy) {
  const {locale} = useIntl();
  const {data, isLoading, error, mutate} = useSWR(
    // Asked for none, the search gives all.
    ids.length
      ? ([JOURNEYS_BY_IDS_CACHE_KEY, ids.toSorted().join(','), locale, sortBy] as const)
      : null,
    ([, journeyIds]) => searchJourneys({journeyIds, sortBy}, locale),
  );
  return {
    journeys: data?.journeys ?? noJourneys,
    isLoading,
    error: error as Error | undefined,
    mutate: useStableCallback(() => mutate()),
  };
}

const noJourneys: JourneyHit[] = [];
