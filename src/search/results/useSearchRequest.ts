import {useBookingSettings} from '@/bookings/BookingSettingsContext';
import {getEncodedValue} from '@/locations/prices/travelPeriod';
import type {FilterSet} from '../filters';
import {useSearchHeaders} from '../useSearchHeaders';
import {mapFilters} from './mapFilters';

/**
 * A request to the search service: `base` with the filters and, if applied, the travel data.
 * Contains everything that changes the response, so it can be the cache key.
 */
export function useSearchRequest<Base extends object>(base?: Base, filters?: FilterSet) {
  const {appliedTravelData, query: stay} = useBookingSettings();
  const query = mapFilters(filters, base);
  const {startDate: fromDate, endDate: toDate} = stay;
  const travelData = {
    persons: stay.adults + stay.children,
    pets: stay.pets,
    fromDate,
    toDate,
    // A search has only one period, so the filter for open sites gets the applied dates, too.
    ...(query.date && {date: getEncodedValue({fromDate, toDate})}),
  };
  return {
    headers: useSearchHeaders(),
    query: {...query, ...(appliedTravelData && travelData)},
  };
}
