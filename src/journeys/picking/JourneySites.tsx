import {useEffect, useRef} from 'react';
import {NetworkMode} from '@/core/network/networkSlice';
import {useNetworkInfo} from '@/core/network/useNetworkInfo';
import {useMapRegion} from '@/map/MapContext';
import {JOURNEY_FILTER} from '@/search/filtersSlice';
import {useFilters} from '@/search/useFilters';
import {useSearchResultsMap} from '@/search/useSearchResultsMap';
import {useShownResults} from '@/search/useShownResults';

/** Puts the sites onto a journey's map, at first those that can be booked. */
export function JourneySites() {
  const {region} = useMapRegion();
  const {filters} = useFilters(JOURNEY_FILTER);
  useBookableFilter();
  useShownResults(useSearchResultsMap(region, filters).results);
  return null;
}

/** Once a visit: who takes the filter away doesn't want it back. */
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
