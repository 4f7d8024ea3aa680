/** A day of the phone's calendar, "yyyy-MM-dd". Days compare as texts. */
export type CalendarDay = string;

/** A plain "yyyy-MM-dd" is that day where the phone is; JavaScript alone takes it for one of UTC. */
export type DateLike = Date | string | number;

/** First and last day, both of the year 1970. */
export type YearlessSpan = readonly [first: CalendarDay, last: CalendarDay];

/** The beginning of a calendar day, or the moment that a date, a number or a longer text names. */
export const createDate = (value: DateLike) => {
  if (value instanceof Date) return value;
  if (!isDay(value)) return new Date(value);
  const [year, month, day] = value.split('-').map(Number);
  return new Date(year, month - 1, day);
};

/**
 * The calendar day of a moment. `yearless` puts it into 1970, where days compare by month and day
 * only, and 29 February counts as the 28th. What isn't a date gives the empty text.
 */
export const formatDatetoString = (value: DateLike, yearless = false): CalendarDay => {
  const day = isDay(value) ? value : writeDay(new Date(value));
  if (!yearless || !day) return day;
  return `1970${day.endsWith('-02-29') ? '-02-28' : day.slice(4)}`;
};

/** The same time of day, on another day: clock changes don't shift it. */
export const addDays = (date: Date, count: number) => {
  const moved = new Date(date);
  moved.setDate(date.getDate() + count);
  return moved;
};

/** The nights from one calendar day to the other, whatever the time of day; negative backwards. */
export const daysBetween = (from: DateLike, to: DateLike) =>
  (countDay(createDate(to)) - countDay(createDate(from))) / DAY_IN_MS;

/**
 * Month and day of what recurs every year, or is compared with it. What runs over New Year comes
 * in two halves; what has no dates gives nothing.
 */
export const toYearlessSpans = (first: DateLike, last: DateLike): YearlessSpan[] => {
  const from = formatDatetoString(first);
  const to = formatDatetoString(last);
  if (!from || !to) return [];
  if (daysInSeason(from, to) >= 365) return [[FIRST_DAY, LAST_DAY]];
  const start = formatDatetoString(from, true);
  const end = formatDatetoString(to, true);
  if (start <= end) return [[start, end]];
  return [
    [start, LAST_DAY],
    [FIRST_DAY, end],
  ];
};

/** Its last day is one of them. From autumn to spring of one and the same year is over New Year. */
export const daysInSeason = (first: DateLike, last: DateLike) => {
  const nights = daysBetween(first, last);
  return 1 + (nights < 0 ? nights + 365 : nights);
};

export const covers = ([first, last]: YearlessSpan, [from, to]: YearlessSpan) =>
  first <= from && to <= last;

const FIRST_DAY = '1970-01-01';
const LAST_DAY = '1970-12-31';
const DAY_IN_MS = 24 * 60 * 60 * 1000;

const isDay = (value: DateLike): value is CalendarDay =>
  typeof value === 'string' && /^\d{4}-\d\d-\d\d$/.test(value);

const writeDay = (date: Date) =>
  Number.isNaN(date.getTime())
    ? ''
    : `${pad(date.getFullYear(), 4)}-${pad(date.getMonth() + 1, 2)}-${pad(date.getDate(), 2)}`;

const pad = (value: number, length: number) => String(value).padStart(length, '0');

/** UTC has no clock changes, so all its days are equally long. */
const countDay = (date: Date) => Date.UTC(date.getFullYear(), date.getMonth(), date.getDate());
