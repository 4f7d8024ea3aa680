import type {CalendarDay} from '@/core/calendarDays';

/** The dates picked so far. Arrival and departure may be the same day. */
export type PickedDates = {
  start: CalendarDay;
  end: CalendarDay;
  /** Whether the next picked day becomes the arrival. Otherwise it becomes the departure. */
  isStartNext: boolean;
};

/** Sets arrival and departure alternately. The arrival is never after the departure. */
export const pickDay = ({start, end, isStartNext}: PickedDates, day: CalendarDay): PickedDates => {
  if (isStartNext) return {start: day, end: day > end ? day : end, isStartNext: false};
  return day < start ? {start: day, end, isStartNext: true} : {start, end: day, isStartNext: true};
};
