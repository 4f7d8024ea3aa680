import {useMemo} from 'react';
import useSWR from 'swr';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {useIntl} from '@/i18n/IntlProvider';
import {JOURNEYS_BY_IDS_CACHE_KEY} from './cacheKeys';
import type {JourneysSortBy} from './journeysQuery';
import {searchJourneys} from './searchJourneys';

export function useGetJourneysByIds(ids: readonly string[], sortBy: JourneysSortBy) {
  const {locale} = useIntl();
  const {data, isLoading, error, mutate} = useSWR(
    // Without ids, the search would return all journeys.
    ids.length
      ? ([JOURNEYS_BY_IDS_CACHE_KEY, [...ids].sort().join(','), locale, sortBy] as const)
      : null,
    ([, journeyIds]) => searchJourneys({journeyIds, sortBy}, locale),
    {keepPreviousData: true},
  );
  // While the response for changed ids loads, keep showing the journeys that are still wanted.
  const journeys = useMemo(() => {
    const requestedIds = new Set(ids);
    return (data?.journeys ?? []).filter(({id}) => requestedIds.has(id));
  }, [data, ids]);
  return {
    journeys,
    isLoading: isLoading && !journeys.length,
    error: error as Error | undefined,
    mutate: useStableCallback(() => mutate()),
  };
}
