import {useBookingSettings} from '@/bookings/BookingSettingsContext';
import type {FilterSet} from '../filters';
import {useSearchHeaders} from '../useSearchHeaders';
import {mapFilters} from './mapFilters';

/**
 * A request to the search service: `base` with the filters and, if applied, the travel data.
 * Contains everything that changes the response, so it can be the cache key.
 */
export function useSearchRequest<Base extends object>(base?: Base, filters?: FilterSet) {
  const {appliedTravelData, query} = useBookingSettings();
  const travelData = {
    persons: query.adults + query.children,
    pets: query.pets,
    fromDate: query.startDate,
    toDate: query.endDate,
    // Removes the period of the filters, since the travel data has its own.
    date: undefined,
  };
  return {
    headers: useSearchHeaders(),
    query: {
      ...mapFilters(filters, base),
      ...(appliedTravelData && travelData),
    },
  };
}
