import {useBookingSettings} from '@/bookings/BookingSettingsContext';
import {useFiltersWithTravelDates} from '../data/useFiltersWithTravelDates';
import {
  PROPERTIES_FILTER_VALUES,
  PropertiesTypes,
  type FilterSet,
  type FilterValue,
} from '../filters';

/** The filters with what applied travel data adds to every search: its dates, and room for dogs. */
export function useShownFilters(filters: FilterSet): FilterSet {
  const {appliedTravelData, query} = useBookingSettings();
  const withDates = useFiltersWithTravelDates(filters);
  if (!appliedTravelData || query.pets === 0) return withDates;
  return [...withDates.filter(({property}) => property !== dogs.property), dogs];
}

const dogs: FilterValue = {
  field: 'filters.properties',
  property: PropertiesTypes.DOGS,
  value: PROPERTIES_FILTER_VALUES.INCLUDE,
};
