import {useBookingSettings} from '@/bookings/BookingSettingsContext';
import type {FilterSet} from '../filters';
import {useSearchHeaders} from '../useSearchHeaders';
import {mapFilters} from './mapFilters';

/**
 * A question to the search service about sites: `base` with the filters and, while it is applied,
 * the travel data. Everything that changes the answer is in it, so it can be the key of the answer.
 */
export function useSearchRequest<Base extends object>(base?: Base, filters?: FilterSet) {
  const {appliedTravelData, query} = useBookingSettings();
  const travelData = {
    persons: query.adults + query.children,
    pets: query.pets,
    fromDate: query.startDate,
    toDate: query.endDate,
    // A period among the filters would be a second one.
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
