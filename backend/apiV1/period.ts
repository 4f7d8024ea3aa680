import type {Price} from '../world/model';

/** Seasons repeat every year, so the years only show the order: a winter season ends in 1971. */
export const periodOf = ({from, to}: Pick<Price, 'from' | 'to'>) => ({
  startDate: `1970-${from}`,
  endDate: `${to < from ? 1971 : 1970}-${to}`,
});
