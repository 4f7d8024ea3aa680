import {createContext} from 'react';
import {addDays, formatDatetoString, type CalendarDay, type DateLike} from '@/core/calendarDays';

/** The first and the last day of a stay. */
export type TravelPeriod = {fromDate: CalendarDay; toDate: CalendarDay};

/** The text of the period that the cards below show prices for. Without one they show today's. */
export const TravelPeriodContext = createContext<unknown>(undefined);

/** A period as the filter "filters.price.date" holds it: its first and last calendar day. */
export const getEncodedValue = ({fromDate, toDate}: {fromDate: DateLike; toDate: DateLike}) =>
  JSON.stringify({fromDate: formatDatetoString(fromDate), toDate: formatDatetoString(toDate)});

/** The days of such a text. Links can hold anything: without two days there is no period. */
export const readPeriod = (text: unknown): TravelPeriod | undefined => {
  if (typeof text !== 'string') return undefined;
  try {
    const {fromDate, toDate} = JSON.parse(text);
    const period = {
      fromDate: formatDatetoString(String(fromDate)),
      toDate: formatDatetoString(String(toDate)),
    };
    return period.fromDate && period.toDate ? period : undefined;
  } catch {
    return undefined;
  }
};

/** The days of such a text, or today when it has none. */
export const readPeriodOrToday = (text: unknown): TravelPeriod => {
  const today = formatDatetoString(new Date());
  return readPeriod(text) ?? {fromDate: today, toDate: today};
};

/** From now until tomorrow. */
export const getDefaultPeriodValues = () => {
  const fromDate = new Date();
  return {fromDate, toDate: addDays(fromDate, 1)};
};

export const getDefaultEncodedPeriodValues = () => getEncodedValue(getDefaultPeriodValues());
