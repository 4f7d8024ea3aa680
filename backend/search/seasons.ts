import type {DayOfYear, Price} from '../world/model';

/** A season may run over New Year: 1 November to 31 March includes 10 January. */
export const isInSeason = (day: DayOfYear, {from, to}: Pick<Price, 'from' | 'to'>) =>
  from <= to ? from <= day && day <= to : day >= from || day <= to;

/** The nights between two dates ("yyyy-MM-dd"). A stay that ends on its first day has one night. */
export const nightsBetween = (from: string, to: string): DayOfYear[] => {
  const first = Date.parse(from);
  const count = Math.round((Date.parse(to) - first) / DAY_MS);
  // After a year the days repeat themselves.
  const length = Math.min(Math.max(count, 1), 366);
  return Array.from({length}, (_, night) => dayOfYear(new Date(first + night * DAY_MS)));
};

export const dayOfYear = (date: Date): DayOfYear => date.toISOString().slice(5, 10);

const DAY_MS = 24 * 60 * 60 * 1000;
