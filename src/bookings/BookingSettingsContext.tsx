import {
  createContext,
  useCallback,
  useContext,
  useEffect,
  useMemo,
  useState,
  type ReactNode,
} from 'react';
import {addDays, daysBetween, formatDatetoString} from '@/core/calendarDays';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {onForeground} from '@/platform/onForeground';

const defaultParty = {adults: 2, children: 0, pets: 0};

const getDefaultDates = () => {
  const startDate = new Date();
  return {startDate, endDate: addDays(startDate, 1)};
};

const noop = () => {};
const defaultValue: BookingSettings = {
  ...getDefaultDates(),
  ...defaultParty,
  amountOfNights: 1,
  appliedTravelData: false,
  query: {startDate: '', endDate: '', ...defaultParty},
  setStartDate: noop,
  setEndDate: noop,
  setAdults: noop,
  setChildren: noop,
  setPets: noop,
  setAppliedTravelData: noop,
  resetToDefaults: noop,
};
const BookingSettingsContext = createContext(defaultValue);

/** Dates and travellers of the stay. The whole app shares them until it restarts. */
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
  /** Whether searches use these dates and travellers. */
  const [appliedTravelData, setAppliedTravelData] = useState(false);

  const resetToDefaults = useCallback(() => {
    resetDates();
    setAdults(defaultParty.adults);
    setChildren(defaultParty.children);
    setPets(defaultParty.pets);
    setAppliedTravelData(false);
  }, [resetDates]);

  /** The stay in the format of API requests, with dates as "yyyy-MM-dd". */
  const query = useMemoizedFields({
    startDate: formatDatetoString(startDate),
    endDate: formatDatetoString(endDate),
    adults,
    children,
    pets,
  });
  return useMemoizedFields({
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

/** Keeps the object's identity until a field changes, so that consumers don't re-render. */
const useMemoizedFields = <Fields extends object>(record: Fields) =>
  // oxlint-disable-next-line react/exhaustive-deps, react/use-memo -- the fields are the dependencies
  useMemo(() => record, Object.values(record));

/** Today until tomorrow. If the app returns on a later day, unchanged and past dates are updated. */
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

  const updateDefaultDates = useStableCallback(() => {
    const isUntouched = startDate === defaults.startDate && endDate === defaults.endDate;
    const today = formatDatetoString(new Date());
    const isToday = formatDatetoString(startDate) === today;
    const isPast = formatDatetoString(endDate) < today;
    if (isPast || (isUntouched && !isToday)) resetDates();
  });
  useEffect(() => onForeground(updateDefaultDates), [updateDefaultDates]);

  return {startDate, endDate, setStartDate, setEndDate, resetDates};
}
