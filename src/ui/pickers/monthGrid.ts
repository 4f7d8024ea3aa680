import {addDays, formatDatetoString, type CalendarDay} from '@/core/calendarDays';

/** Six weeks, from the Monday on or before the first of a month. */
export const getMonthGrid = (firstOfMonth: Date): CalendarDay[] => {
  const daysSinceMonday = (firstOfMonth.getDay() + 6) % 7;
  return Array.from({length: 42}, (_, i) =>
    formatDatetoString(addDays(firstOfMonth, i - daysSinceMonday)),
  );
};

/** The first day of the month that is `offset` months after the month of `date`. */
export const getMonth = (date: Date, offset = 0) =>
  new Date(date.getFullYear(), date.getMonth() + offset, 1);
