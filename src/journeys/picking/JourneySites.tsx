import {useEffect, useRef} from 'react';
import {NetworkMode} from '@/core/network/networkSlice';
import {useNetworkInfo} from '@/core/network/useNetworkInfo';
import {useMapRegion} from '@/map/MapContext';
import {JOURNEY_FILTER} from '@/search/filtersSlice';
import {useFilters} from '@/search/useFilters';
import {useSearchResultsMap} from '@/search/useSearchResultsMap';
import {useShowResultsOnMap} from '@/search/useShowResultsOnMap';

/** Shows sites on a journey's map. At first, these are only the bookable ones. */
export function JourneySites() {
  const {region} = useMapRegion();
  const {filters} = useFilters(JOURNEY_FILTER);
  useBookableFilter();
  useShowResultsOnMap(useSearchResultsMap(region, filters).results);
  return null;
}

/** Sets the filter only once, so that the user can remove it. */
function useBookableFilter() {
  const {mode} = useNetworkInfo();
  const {filters, setFilters} = useFilters(JOURNEY_FILTER);
  const isDone = useRef(false);
  useEffect(() => {
    if (mode !== NetworkMode.ONLINE || isDone.current) return;
    isDone.current = true;
    const isThere = filters.some(({field, value}) => field === bookable.field && value === true);
    if (!isThere) setFilters([...filters, bookable]);
  }, [mode, filters, setFilters]);
}

const bookable = {field: 'filters.isBookable', value: true};
