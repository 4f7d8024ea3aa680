import {daysInSeason, formatDatetoString, type DateLike} from '@/core/calendarDays';

/**
 * Whether a site is open on a day. Seasons recur every year, whatever years they name, and may run
 * over New Year. Their first and last day belong to them.
 */
export const isInSeason = (
  date: DateLike,
  startDate: DateLike | null | undefined,
  endDate: DateLike | null | undefined,
) => {
  const first = formatDatetoString(startDate ?? '');
  const last = formatDatetoString(endDate ?? '');
  const day = formatDatetoString(date);
  if (!first || !last || !day) return false;
  if (daysInSeason(first, last) >= 365) return true;
  const start = moveToYearOf(day, first);
  const end = moveToYearOf(day, last);
  return start <= end ? start <= day && day <= end : start <= day || day <= end;
};

/** Where there is no 29 February, it is 1 March. */
const moveToYearOf = (day: string, other: string) => {
  const [year] = day.split('-').map(Number);
  const [, month, date] = other.split('-').map(Number);
  return formatDatetoString(new Date(year, month - 1, date));
};
