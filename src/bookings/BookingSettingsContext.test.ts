import {AppState} from 'react-native';
import {act, renderHook} from '@testing-library/react-native';
import {BookingSettingsContextProvider, useBookingSettings} from './BookingSettingsContext';

const open = () =>
  renderHook(() => useBookingSettings(), {wrapper: BookingSettingsContextProvider}).result;

let returnToApp: () => void;

beforeEach(() => {
  jest.useFakeTimers({now: new Date(2027, 11, 31, 23, 30)});
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listen) => {
    returnToApp = () => act(() => listen('active'));
    return {remove: () => {}};
  });
});
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

it('starts with one night for two adults, from today', () => {
  const {amountOfNights, appliedTravelData, query} = open().current;
  expect({amountOfNights, appliedTravelData}).toEqual({
    amountOfNights: 1,
    appliedTravelData: false,
  });
  expect(query).toEqual({
    startDate: '2027-12-31',
    endDate: '2028-01-01',
    adults: 2,
    children: 0,
    pets: 0,
  });
});

it('counts the nights of a stay across a clock change, and of reversed dates', () => {
  const settings = open();
  act(() => settings.current.setStartDate(new Date(2028, 2, 25, 23)));
  act(() => settings.current.setEndDate(new Date(2028, 2, 27)));
  expect(settings.current.amountOfNights).toBe(2);
  act(() => settings.current.setEndDate(new Date(2028, 2, 24)));
  expect(settings.current.amountOfNights).toBe(-1);
});

it('keeps the identity of the query until one of its fields changes', () => {
  const settings = open();
  const {query} = settings.current;
  act(() => settings.current.setAppliedTravelData(true));
  expect(settings.current.query).toBe(query);
  act(() => {
    settings.current.setAdults((count) => count + 1);
    settings.current.setAdults((count) => count + 1);
  });
  expect(settings.current.query).toEqual({...query, adults: 4});
});

it('updates the default dates on a later day, but chosen ones only when they are past', () => {
  const settings = open();
  const before = settings.current;
  returnToApp();
  expect(settings.current).toBe(before);

  jest.setSystemTime(new Date(2028, 0, 1, 8));
  returnToApp();
  expect(settings.current.query).toMatchObject({startDate: '2028-01-01', endDate: '2028-01-02'});

  act(() => settings.current.setEndDate(new Date(2028, 0, 5)));
  jest.setSystemTime(new Date(2028, 0, 2, 8));
  returnToApp();
  expect(settings.current.query).toMatchObject({startDate: '2028-01-01', endDate: '2028-01-05'});

  act(() => settings.current.setAppliedTravelData(true));
  act(() => settings.current.resetToDefaults());
  expect(settings.current).toMatchObject({
    appliedTravelData: false,
    query: {startDate: '2028-01-02'},
  });

  act(() => settings.current.setEndDate(new Date(2028, 0, 5)));
  jest.setSystemTime(new Date(2028, 0, 6, 8));
  returnToApp();
  expect(settings.current.query).toMatchObject({startDate: '2028-01-06', endDate: '2028-01-07'});
});
