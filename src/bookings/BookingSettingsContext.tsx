import {createContext, useCallback, useContext, useEffect, useState, type ReactNode} from 'react';
import {AppState} from 'react-native';
import {addDays, daysBetween, formatDatetoString} from '@/core/calendarDays';
import {useHeld} from '@/core/hooks/useHeld';
import {useStableCallback} from '@/core/hooks/useStableCallback';

const defaultParty = {adults: 2, children: 0, pets: 0};

const getDefaultDates = () => {
  const startDate = new Date();
  return {startDate, endDate: addDays(startDate, 1)};
};

const ignore = () => {};
const outsideValue: BookingSettings = {
  ...getDefaultDates(),
  ...defaultParty,
  amountOfNights: 1,
  appliedTravelData: false,
  query: {startDate: '', endDate: '', ...defaultParty},
  setStartDate: ignore,
  setEndDate: ignore,
  setAdults: ignore,
  setChildren: ignore,
  setPets: ignore,
  setAppliedTravelData: ignore,
  resetToDefaults: ignore,
};
export const BookingSettingsContext = createContext(outsideValue);

/** When the traveller wants to stay and with whom: one value for the whole app, until it ends. */
export const useBookingSettings = () => useContext(BookingSettingsContext);

export type BookingSettings = ReturnType<typeof useSettings>;

export function BookingSettingsContextProvider({children}: {children: ReactNode}) {
  return <BookingSettingsContext value={useSettings()}>{children}</BookingSettingsContext>;
}

function useSettings() {
  const {startDate, endDate, setStartDate, setEndDate, resetDates} = useDates();
  const [adults, setAdults] = useState(defaultParty.adults);
  const [children, setChildren] = useState(defaultParty.children);
  const [pets, setPets] = useState(defaultParty.pets);
  /** Whether searches take all this into account. */
  const [appliedTravelData, setAppliedTravelData] = useState(false);

  const resetToDefaults = useCallback(() => {
    resetDates();
    setAdults(defaultParty.adults);
    setChildren(defaultParty.children);
    setPets(defaultParty.pets);
    setAppliedTravelData(false);
  }, [resetDates]);

  /** As requests send it. */
  const query = useHeldFields({
    startDate: formatDatetoString(startDate),
    endDate: formatDatetoString(endDate),
    adults,
    children,
    pets,
  });
  return useHeldFields({
    startDate,
    endDate,
    amountOfNights: daysBetween(startDate, endDate),
    adults,
    children,
    pets,
    appliedTravelData,
    query,
    setStartDate,
    setEndDate,
    setAdults,
    setChildren,
    setPets,
    setAppliedTravelData,
    resetToDefaults,
  });
}

/** The same record until one of its fields changes. */
const useHeldFields = <Fields extends object>(record: Fields) =>
  useHeld(record, Object.values(record));

/** From today until tomorrow, also on the next day, as long as the traveller has chosen nothing else. */
function useDates() {
  const [defaults, setDefaults] = useState(getDefaultDates);
  const [startDate, setStartDate] = useState(defaults.startDate);
  const [endDate, setEndDate] = useState(defaults.endDate);

  const resetDates = useCallback(() => {
    const dates = getDefaultDates();
    setDefaults(dates);
    setStartDate(dates.startDate);
    setEndDate(dates.endDate);
  }, []);

  const onReturn = useStableCallback(() => {
    const isUntouched = startDate === defaults.startDate && endDate === defaults.endDate;
    const isToday = formatDatetoString(startDate) === formatDatetoString(new Date());
    if (isUntouched && !isToday) resetDates();
  });
  useEffect(() => {
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'active') onReturn();
    });
    return () => subscription.remove();
  }, [onReturn]);

  return {startDate, endDate, setStartDate, setEndDate, resetDates};
}
