import {useEffect, useState} from 'react';
import useSWR from 'swr';
import {unwrapResponse} from '@/api/unwrapResponse';
import {getSearchResultsMap} from '@/api/search';
import type {
  GetSearchResultsMapData,
  LocationMapCluster,
  LocationMapMarker,
} from '@/api/search/types.gen';
import {log} from '@/core/log';
import {NetworkMode} from '@/core/network/networkSlice';
import {useNetworkInfo} from '@/core/network/useNetworkInfo';
import {reducePrecisionOfBoundingBox, regionToBoundingBoxObj} from '@/map/geometry';
import type {MapRegion} from '@/map/mapState';
import {getBoundingBoxFilter} from './data/boundingBoxFilter';
import {useFiltersWithDatesAndPets} from './data/useFiltersWithDatesAndPets';
import {getOfflineSearchDriver} from './drivers/offline/offlineSearchDriver';
import type {FilterSet} from './filters';
import {useSearchRequest} from './results/useSearchRequest';

type Marker = Pick<LocationMapMarker, 'id' | 'type' | 'location'> & Partial<LocationMapMarker>;
/** The phone gives no clusters: the map makes its own. */
export type MapSearchResults = {
  markers?: readonly Marker[];
  clusters?: readonly LocationMapCluster[];
};
type MapSearchState = {
  results?: MapSearchResults;
  isLoading: boolean;
  error?: Error;
  /** Not available offline, where another attempt would fail, too. */
  retry?: () => void;
};

/** Sites in a part of the map, from the search service or the phone. None without a region. */
export function useSearchResultsMap(region?: MapRegion, filters = noFilters): MapSearchState {
  const {mode} = useNetworkInfo();
  const offlineFilters = useFiltersWithDatesAndPets(filters);
  const online = useOnlineResults(region, filters, mode === NetworkMode.ONLINE);
  const offline = useOfflineResults(region, offlineFilters, mode === NetworkMode.OFFLINE);
  return mode === NetworkMode.OFFLINE ? offline : online;
}

const noFilters: FilterSet = [];

function useOnlineResults(
  region?: MapRegion,
  filters?: FilterSet,
  isActive?: boolean,
): MapSearchState {
  // Rounded, so that a small pan can use the cached response.
  const box = region && reducePrecisionOfBoundingBox(regionToBoundingBoxObj(region));
  const request = useSearchRequest(box, filters);
  const {data, isLoading, error, mutate} = useSWR(
    isActive && box ? (['search-results-map', request] as const) : null,
    ([, args]) => fetchOnlineMarkers(args),
    {revalidateIfStale: false, revalidateOnFocus: false},
  );
  return {results: data, isLoading, error, retry: () => void mutate()};
}

/** Not kept in the request cache, which would remember the pins of every pan. */
function useOfflineResults(
  region?: MapRegion,
  filters?: FilterSet,
  isActive = false,
): MapSearchState {
  const [searchState, setSearchState] = useState<MapSearchState>(initialSearchState);
  // Forgets the old pins: the next time, the map or the downloaded countries may be different.
  if (!isActive && searchState !== initialSearchState) setSearchState(initialSearchState);
  useEffect(() => {
    if (!isActive || !region) return undefined;
    let isOutdated = false;
    // Ignores the response for an earlier pan.
    const update = (change: Partial<MapSearchState>) =>
      !isOutdated && setSearchState((last) => ({...last, ...change}));
    update({isLoading: true, error: undefined});
    fetchOfflineMarkers(region, filters).then(
      (markers) => update({results: {markers}, isLoading: false}),
      (failure: Error) => {
        log.error('Error fetching offline map results:', failure);
        update({error: failure, isLoading: false});
      },
    );
    return () => {
      isOutdated = true;
    };
  }, [region, filters, isActive]);
  return isActive ? searchState : initialSearchState;
}

const fetchOnlineMarkers = (request: Pick<GetSearchResultsMapData, 'headers' | 'query'>) =>
  unwrapResponse(getSearchResultsMap(request), 'Error fetching map results');

const initialSearchState: MapSearchState = {isLoading: false};

const fetchOfflineMarkers = async (
  region: MapRegion,
  filters: FilterSet = [],
): Promise<Marker[]> => {
  const rows = await getOfflineSearchDriver().getSuggestions(
    [...filters, getBoundingBoxFilter(region), {field: 'type', value: 'poi'}],
    {columns: ['id', 'poi_type', 'latitude', 'longitude']},
  );
  return rows.map((row) => ({
    id: row.id,
    type: row.poi_type as Marker['type'],
    location: {lat: row.latitude, lon: row.longitude},
  }));
};
