import type {CalendarDay} from '@/core/calendarDays';

/** A stay in the making. Arrival and departure may be one day. */
export type Stay = {
  start: CalendarDay;
  end: CalendarDay;
  /** The next day picked is the arrival. */
  isStartNext: boolean;
};

/** Picks arrival and departure in turn, and keeps them in order. */
export const pickDay = ({start, end, isStartNext}: Stay, day: CalendarDay): Stay => {
  if (isStartNext) return {start: day, end: day > end ? day : end, isStartNext: false};
  return day < start ? {start: day, end, isStartNext: true} : {start, end: day, isStartNext: true};
};
