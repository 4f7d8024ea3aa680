import {addDays, formatDatetoString, type DateLike} from '@/core/calendarDays';
import type {FilterContent, TravelPeriod} from '../filters';

/** A period as the filter "filters.price.date" holds it: its first and last calendar day. */
export const getEncodedValue = ({fromDate, toDate}: {fromDate: DateLike; toDate: DateLike}) =>
  JSON.stringify({fromDate: formatDatetoString(fromDate), toDate: formatDatetoString(toDate)});

/** The days of such a text. Links can hold anything: without two days there is no period. */
export const readPeriod = (text: FilterContent | undefined): TravelPeriod | undefined => {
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

/** The travel period of the filters, or today when they have none. */
export const readPeriodOrToday = (text: FilterContent | undefined): TravelPeriod => {
  const today = formatDatetoString(new Date());
  return readPeriod(text) ?? {fromDate: today, toDate: today};
};

/** From now until tomorrow. */
export const getDefaultPeriodValues = () => {
  const fromDate = new Date();
  return {fromDate, toDate: addDays(fromDate, 1)};
};

export const getDefaultEncodedPeriodValues = () => getEncodedValue(getDefaultPeriodValues());
