import type {Price} from '../world/model';

/**
 * Seasons come back every year, so the years of these dates say nothing, except that a winter ends
 * in the next one.
 */
export const periodOf = ({from, to}: Pick<Price, 'from' | 'to'>) => ({
  startDate: `1970-${from}`,
  endDate: `${to < from ? 1971 : 1970}-${to}`,
});
