import {act, renderHook} from '@testing-library/react-native';
import {
  BookingSettingsContextProvider,
  useBookingSettings,
} from '@/bookings/BookingSettingsContext';
import {useSearchRequest} from './useSearchRequest';

it('contains the dates and all travellers as soon as they are applied, children included', () => {
  const period = {field: 'filters.price.date', value: '{}'};
  const {result} = renderHook(
    () => ({...useSearchRequest({limit: 50}, [period]), settings: useBookingSettings()}),
    {wrapper: BookingSettingsContextProvider},
  );
  expect(result.current.query).toEqual({limit: 50, date: '{}'});
  act(() => {
    const {settings} = result.current;
    settings.setStartDate(new Date(2027, 6, 1));
    settings.setEndDate(new Date(2027, 6, 3));
    settings.setChildren(1);
    settings.setPets(1);
    settings.setAppliedTravelData(true);
  });
  expect(result.current.query).toEqual({
    limit: 50,
    persons: 3,
    pets: 1,
    fromDate: '2027-07-01',
    toDate: '2027-07-03',
    date: '{"fromDate":"2027-07-01","toDate":"2027-07-03"}',
  });
});
