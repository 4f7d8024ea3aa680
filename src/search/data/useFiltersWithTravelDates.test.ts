import {act, renderHook} from '@testing-library/react-native';
import {
  BookingSettingsContextProvider,
  useBookingSettings,
} from '@/bookings/BookingSettingsContext';
import type {FilterSet} from '../filters';
import {useFiltersWithTravelDates} from './useFiltersWithTravelDates';

const rating = {field: 'filters.rating', value: 3.5};
const period = (value: string) => ({field: 'filters.price.date', value});
const applied = period('{"fromDate":"2027-07-01","toDate":"2027-07-03"}');

it.each<[string, FilterSet, FilterSet]>([
  ['replaces their dates', [period('{}'), rating], [applied, rating]],
  ['appends them if there are no dates', [rating], [rating, applied]],
])('adds the applied travel dates to the filters: %s', (_, filters, expected) => {
  const {result} = renderHook(
    () => ({shown: useFiltersWithTravelDates(filters), settings: useBookingSettings()}),
    {wrapper: BookingSettingsContextProvider},
  );
  expect(result.current.shown).toBe(filters);
  act(() => {
    result.current.settings.setStartDate(new Date(2027, 6, 1));
    result.current.settings.setEndDate(new Date(2027, 6, 3));
    result.current.settings.setAppliedTravelData(true);
  });
  expect(result.current.shown).toEqual(expected);
});
