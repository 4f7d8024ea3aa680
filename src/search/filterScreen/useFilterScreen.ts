import {useRef, useState} from 'react';
import {useBookingSettings} from '@/bookings/BookingSettingsContext';
import {log} from '@/core/log';
import {removeItem} from '@/core/storage';
import {getSearchParamsFromLocation} from '@/map/geometry';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {useSavedFilters} from '../data/useSavedFilters';
import {FiltersFieldTypes, type FilterSet, type FilterValue} from '../filters';
import {getFilterChangeEventData, handleChangeFilters} from '../handleChangeFilters';
import {useSearchResultsList} from '../results/useSearchResultsList';
import type {FilterScreenParams} from './filterScreenParams';
import {useSetTravelDates} from './useSetTravelDates';

/** The state of the filter screen. The opener gets the filters when they are applied or cleared. */
export function useFilterScreen(params: FilterScreenParams, dismiss: () => void) {
  const {selectedSavedFilters, selectedLocation, region, source, onSettingFilters} = params;
  const [filters, setFiltersState] = useState(() =>
    toFilterSet(selectedSavedFilters ?? params.filters),
  );
  /** Lets several presses before the next render build on one another. */
  const latest = useRef(filters);
  const setFilters = (next: FilterSet) => {
    latest.current = next;
    setFiltersState(next);
  };

  const {logEvent} = useAnalytics();
  const {setAppliedTravelData} = useBookingSettings();
  const setTravelDates = useSetTravelDates();
  const {savedFilters, saveFilter} = useSavedFilters();
  const {results, isLoading} = useSearchResultsList({
    locationSearchParams: getSearchParamsFromLocation(selectedLocation, region),
    filters,
    limit: 0,
  });

  const change = (filter: FilterValue) => {
    if (filter.field === FiltersFieldTypes.DATE) setTravelDates(filter.value);
    const next = handleChangeFilters(filter, latest.current);
    logEvent(ANALYTICS_EVENT.FILTER_CHANGE, getFilterChangeEventData(filter, next));
    setFilters(next);
  };

  const apply = () => {
    logEvent(ANALYTICS_EVENT.FILTER_APPLY, {
      filters: latest.current.map(({field, property, value}) => ({
        field: property ?? field.replace('filters.', ''),
        value,
      })),
    });
    onSettingFilters?.(latest.current);
    dismiss();
  };

  const clear = () => {
    if (source === 'journey_create') logEvent(ANALYTICS_EVENT.JOURNEYS_CREATE_SEARCH_FILTERS_CLEAR);
    removeItem('LAST_PERIOD_SEARCH').catch((error) => log.error('LAST_PERIOD_SEARCH', error));
    setAppliedTravelData(false);
    onSettingFilters?.([]);
    setFilters(toFilterSet(params.initialFilters));
  };

  const close = () => {
    if (source === 'journey_create') logEvent(ANALYTICS_EVENT.JOURNEYS_CREATE_SEARCH_FILTERS_CLOSE);
    dismiss();
  };

  const text = JSON.stringify(filters);
  return {
    filters,
    total: results?.total,
    isCounting: isLoading,
    hasSavedFilters: savedFilters.length > 0,
    canSave: filters.length > 0 && !savedFilters.includes(text),
    change,
    apply,
    clear,
    close,
    save: () => saveFilter(text),
  };
}

/** Parameters of a route can be anything after a link. */
const toFilterSet = (filters: unknown): FilterSet => (Array.isArray(filters) ? filters : []);
