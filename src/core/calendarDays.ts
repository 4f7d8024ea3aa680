/** A date in the phone's time zone, as "yyyy-MM-dd". Such strings can be compared with < and >. */
export type CalendarDay = string;

/** "yyyy-MM-dd" means that day in the phone's time zone, although `new Date()` reads it as UTC. */
export type DateLike = Date | string | number;

/** Midnight at the start of a "yyyy-MM-dd" day. Other values are read as `new Date()` does. */
export const createDate = (value: DateLike) => {
  if (value instanceof Date) return value;
  if (!isDay(value)) return new Date(value);
  const [year, month, day] = value.split('-').map(Number);
  return new Date(year, month - 1, day);
};

/**
 * The date as "yyyy-MM-dd", or '' for an invalid date. `yearless` sets the year to 1970, so that
 * only month and day are compared, and changes 29 February to the 28th.
 */
export const formatDatetoString = (value: DateLike, yearless = false): CalendarDay => {
  const day = isDay(value) ? value : formatDay(new Date(value));
  if (!yearless || !day) return day;
  return `1970${day.endsWith('-02-29') ? '-02-28' : day.slice(4)}`;
};

/** Keeps the local time of day, even if the clocks change in between. */
export const addDays = (date: Date, count: number) => {
  const moved = new Date(date);
  moved.setDate(date.getDate() + count);
  return moved;
};

/** The number of nights between two dates. Ignores the time; negative if `to` is before `from`. */
export const daysBetween = (from: DateLike, to: DateLike) =>
  (toUtcMidnight(createDate(to)) - toUtcMidnight(createDate(from))) / DAY_IN_MS;

/**
 * Includes the last day. A winter season may be stored with one year for both dates: if `last` is
 * before `first`, it means the next year.
 */
export const daysInSeason = (first: DateLike, last: DateLike) => {
  const nights = daysBetween(first, last);
  return 1 + (nights < 0 ? nights + 365 : nights);
};

const DAY_IN_MS = 24 * 60 * 60 * 1000;

const isDay = (value: DateLike): value is CalendarDay =>
  typeof value === 'string' && /^\d{4}-\d\d-\d\d$/.test(value);

const formatDay = (date: Date) =>
  Number.isNaN(date.getTime())
    ? ''
    : `${pad(date.getFullYear(), 4)}-${pad(date.getMonth() + 1, 2)}-${pad(date.getDate(), 2)}`;

const pad = (value: number, length: number) => String(value).padStart(length, '0');

/** In UTC all days have 24 hours. Local days have 23 or 25 when the clocks change. */
const toUtcMidnight = (date: Date) => Date.UTC(date.getFullYear(), date.getMonth(), date.getDate());
