import {useMemo} from 'react';
import {useBookingSettings} from '@/bookings/BookingSettingsContext';
import {getEncodedValue} from '@/locations/prices/travelPeriod';
import {FiltersFieldTypes, type FilterSet} from '../filters';

/**
 * The filters with the dates of the applied travel data in place of their own. They are the values
 * of the `FiltersProvider` around cards of results, which then show prices for these dates.
 */
export function useFiltersWithTravelDates(filters: FilterSet) {
  const {appliedTravelData, query} = useBookingSettings();
  const {startDate: fromDate, endDate: toDate} = query;
  return useMemo(
    () => (appliedTravelData ? setPeriod(filters, getEncodedValue({fromDate, toDate})) : filters),
    [filters, appliedTravelData, fromDate, toDate],
  );
}

const setPeriod = (filters: FilterSet, value: string): FilterSet =>
  filters.some(({field}) => field === FiltersFieldTypes.DATE)
    ? filters.map((entry) => (entry.field === FiltersFieldTypes.DATE ? {...entry, value} : entry))
    : [...filters, {field: FiltersFieldTypes.DATE, value}];
