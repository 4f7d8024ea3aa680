import {useMemo} from 'react';
import useSWR from 'swr';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {useIntl} from '@/i18n/IntlProvider';
import {buildJourneysCacheKey} from './cacheKeys';
import {useJourneyFiltersStore} from './journeyFiltersStore';
import {buildJourneysQuery, type JourneysSortBy} from './journeysQuery';
import {searchJourneys} from './searchJourneys';
import {useJourneyTags} from './useJourneyTags';

type Options = {sortBy?: JourneysSortBy; journeyIds?: readonly string[]};

/** Finds the journeys that match the applied filters. `journeyIds` limits the search to these. */
export function useGetJourneys({sortBy, journeyIds}: Options) {
  const {locale} = useIntl();
  const filters = useJourneyFiltersStore();
  const {data: tags} = useJourneyTags();
  const query = buildJourneysQuery({filters, tags, sortBy, journeyIds});
  const {data, isLoading, error, mutate} = useSWR(
    buildJourneysCacheKey(locale, query, journeyIds),
    () => searchJourneys(query, locale),
  );
  // Without any favourites, the search returns all journeys. They must not be shown, but their
  // countries are still offered as filters.
  const hasNoFavorites = filters.quickFilters.favorites && !journeyIds?.length;
  const lists = useMemo(() => {
    const hits = (!hasNoFavorites && data?.journeys) || [];
    return {
      featuredJourneys: hits.filter(({isFeatured}) => isFeatured),
      regularJourneys: hits.filter(({isFeatured}) => !isFeatured),
    };
  }, [data, hasNoFavorites]);
  return {
    ...lists,
    topCountries: data?.topCountries ?? noCountries,
    isLoading,
    error: error as Error | undefined,
    mutate: useStableCallback(() => mutate()),
  };
}

const noCountries: string[] = [];
