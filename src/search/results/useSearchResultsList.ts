import useSWR from 'swr';
import type {LatLng} from '@/api/search/types.gen';
import {NetworkMode} from '@/core/network/networkSlice';
import {useNetworkInfo} from '@/core/network/useNetworkInfo';
import {useShowMicroCampings} from '@/core/remoteFlags';
import type {LocationSearchParams} from '@/map/geometry';
import {useFiltersWithDatesAndPets} from '../data/useFiltersWithDatesAndPets';
import type {FilterSet} from '../filters';
import type {SortOption} from '../sortOptions';
import {fetchOfflineResults} from './fetchOfflineResults';
import {fetchOnlineResults, type ResultList} from './fetchOnlineResults';
import {isAreaKnown, toAreaQuery} from './searchArea';
import {useSearchRequest} from './useSearchRequest';

export type {ResultItem, ResultList} from './fetchOnlineResults';

export type SearchResultsListArgs = Partial<SortOption['value']> & {
  /** The area to search in. While it is empty, no request is sent. */
  locationSearchParams: LocationSearchParams;
  /** Where the traveller is: distances are measured from there. */
  sortLocation?: LatLng;
  filters?: FilterSet;
  /** The page size; 0 returns only the total. Offline, all other sizes return all sites. */
  limit?: number;
  offset?: number;
};

/** One page of the sites in an area, from the search service or from the phone. */
export function useSearchResultsList({
  locationSearchParams: area,
  sortLocation,
  filters = noFilters,
  limit,
  offset,
  sortBy,
  sortOrder,
}: SearchResultsListArgs) {
  const {mode} = useNetworkInfo();
  const request = useSearchRequest(
    {
      ...toAreaQuery(area),
      sortLocationLat: sortLocation?.lat,
      sortLocationLon: sortLocation?.lon,
      limit,
      offset,
      sortBy,
      sortOrder,
      // The map's search has no such parameter.
      refresh: useShowMicroCampings(),
    },
    filters,
  );
  const offlineFilters = useFiltersWithDatesAndPets(filters);
  const canFetch = (requiredMode: NetworkMode) => mode === requiredMode && isAreaKnown(area);
  const online = useSWR(
    canFetch('ONLINE') ? (['search-results-list', request] as const) : null,
    ([, args]) => fetchOnlineResults(args),
    {revalidateIfStale: false, revalidateOnFocus: false},
  );
  const offline = useSWR(
    canFetch('OFFLINE')
      ? ([
          'offline-search-results',
          area,
          offlineFilters,
          {sortBy, sortOrder, sortLocation, limit},
        ] as const)
      : null,
    ([, ...args]) => fetchOfflineResults(...args),
    // A retry would fail again. Revalidation stays on: countries may have been added or deleted.
    {shouldRetryOnError: false, revalidateOnFocus: false},
  );
  const {data, isLoading, error, mutate} = mode === NetworkMode.OFFLINE ? offline : online;
  return {
    results: data as ResultList | undefined,
    isLoading,
    // The data stays if it is fetched again and that fails, for example on a weak connection.
    error: data ? undefined : (error as Error | undefined),
    retry: () => void mutate(),
  };
}

const noFilters: FilterSet = [];
