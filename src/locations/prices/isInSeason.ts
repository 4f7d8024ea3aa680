import {formatDatetoString, type CalendarDay, type DateLike} from '@/core/calendarDays';

/**
 * Whether a site is open on a day. Seasons recur every year, whatever years they name, and may run
 * over New Year. Their first and last day belong to them.
 */
export const isInSeason = (
  date: DateLike,
  startDate: DateLike | null | undefined,
  endDate: DateLike | null | undefined,
) => {
  const [, day] = split(formatDatetoString(date, true));
  const [firstYear, start] = split(formatDatetoString(startDate ?? ''));
  const [lastYear, end] = split(formatDatetoString(endDate ?? ''));
  if (!day || !start || !end) return false;
  const runsOverNewYear = end < start || firstYear < lastYear;
  return runsOverNewYear ? start <= day || day <= end : start <= day && day <= end;
};

/** "2030-04-01" becomes "2030" and "04-01". */
const split = (day: CalendarDay) => [day.slice(0, 4), day.slice(5)];
