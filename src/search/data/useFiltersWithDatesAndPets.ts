import {useMemo} from 'react';
import {useBookingSettings} from '@/bookings/BookingSettingsContext';
import {
  PROPERTIES_FILTER_VALUES,
  PropertiesTypes,
  type FilterSet,
  type FilterValue,
} from '../filters';
import {useFiltersWithTravelDates} from './useFiltersWithTravelDates';

/**
 * The filters, plus those that result from applied travel data: its dates, and "dogs allowed" if
 * there are pets. Searches on the phone use them; the search service gets the travel data in
 * separate parameters.
 */
export function useFiltersWithDatesAndPets(filters: FilterSet): FilterSet {
  const {appliedTravelData, query} = useBookingSettings();
  const withDates = useFiltersWithTravelDates(filters);
  const hasDogs = appliedTravelData && query.pets > 0;
  return useMemo(
    () =>
      hasDogs
        ? [
            ...withDates.filter(({property}) => property !== dogsAllowedFilter.property),
            dogsAllowedFilter,
          ]
        : withDates,
    [withDates, hasDogs],
  );
}

const dogsAllowedFilter: FilterValue = {
  field: 'filters.properties',
  property: PropertiesTypes.DOGS,
  value: PROPERTIES_FILTER_VALUES.INCLUDE,
};
