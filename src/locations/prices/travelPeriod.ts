import {createContext} from 'react';
import {
  addDays,
  createDate,
  daysBetween,
  formatDatetoString,
  type CalendarDay,
  type DateLike,
} from '@/core/calendarDays';

/** The first and the last day of a stay. */
export type TravelPeriod = {fromDate: CalendarDay; toDate: CalendarDay};

/** The period for which cards show prices, as text from `getEncodedValue`. Default: today. */
export const TravelPeriodContext = createContext<unknown>(undefined);

/** Encodes a period as text, in the format of the filter "filters.price.date". */
export const getEncodedValue = ({fromDate, toDate}: {fromDate: DateLike; toDate: DateLike}) =>
  JSON.stringify({fromDate: formatDatetoString(fromDate), toDate: formatDatetoString(toDate)});

/** Decodes a period. The text can come from a link: without two valid days it is undefined. */
export const decodePeriod = (text: unknown): TravelPeriod | undefined => {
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

/** Like `decodePeriod`, but returns today instead of undefined. */
export const decodePeriodOrToday = (text: unknown): TravelPeriod => {
  const today = formatDatetoString(new Date());
  return decodePeriod(text) ?? {fromDate: today, toDate: today};
};

/**
 * The nights of a stay: all days but the last one, unless there is only one. Their year is 1970,
 * because the seasons of sites recur every year. After a year, the nights repeat themselves.
 */
export const toNights = ({fromDate, toDate}: {fromDate: DateLike; toDate: DateLike}) => {
  const count = Math.min(Math.max(daysBetween(fromDate, toDate), 1), 366);
  return Array.from({length: count}, (_, night) =>
    formatDatetoString(addDays(createDate(fromDate), night), true),
  );
};

/** From now until tomorrow. */
const getDefaultPeriodValues = () => {
  const fromDate = new Date();
  return {fromDate, toDate: addDays(fromDate, 1)};
};

export const getDefaultEncodedPeriodValues = () => getEncodedValue(getDefaultPeriodValues());
