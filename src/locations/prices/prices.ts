import {daysInSeason, type DateLike} from '@/core/calendarDays';
import {isInSeason} from './isInSeason';
import {toNights} from './travelPeriod';

/** Price of a night in one season. Searches fill the first three fields, sites the next three. */
export type PriceRecord = {
  dateFrom?: string | null;
  dateTo?: string | null;
  price?: number | null;
  startDate?: string | null;
  endDate?: string | null;
  totalPrice?: number | null;
  /** Absent in search results: their prices are in euros. */
  currency?: string | null;
};

type PriceChoice =
  | (PriceRecord & {isOpen: boolean; differenceInDays?: number})
  | {min: PriceRecord; max: PriceRecord; isOpen: false};

type Period = {fromDate: DateLike; toDate: DateLike};

/**
 * The price of the first night of a stay, if each night lies in one of the location's seasons;
 * otherwise the cheapest and the dearest one.
 */
export const getCurrentPriceByDate = (
  records: readonly PriceRecord[] | null | undefined,
  period: Period,
): PriceChoice | undefined => {
  if (!records?.length) return undefined;
  const prices = records.map(normalizePriceData);
  return findOpenPrice(prices, period) ?? getMinMaxPrice(prices);
};

/** Sets `dateFrom`, `dateTo` and `price`, whichever field names the record has. */
export const normalizePriceData = (record: PriceRecord): PriceRecord => {
  if ('dateFrom' in record) return {...record, startDate: record.dateFrom, endDate: record.dateTo};
  if (!('startDate' in record)) return record;
  const {startDate, endDate, totalPrice} = record;
  return {...record, dateFrom: startDate, dateTo: endDate, price: totalPrice};
};

const findOpenPrice = (prices: PriceRecord[], period: Period) => {
  const pricesOfNights = toNights(period).map((night) =>
    prices.filter(({dateFrom, dateTo}) => isInSeason(night, dateFrom, dateTo)),
  );
  if (pricesOfNights.some(({length}) => length === 0)) return undefined;
  return pricesOfNights
    .at(0)
    ?.map((price) => ({...price, isOpen: true, differenceInDays: getDifferenceInDays(price)}))
    .sort((a, b) => a.differenceInDays - b.differenceInDays)[0];
};

/** The longer the season, the smaller the number, so that the longest season is sorted first. */
const getDifferenceInDays = ({dateFrom, dateTo}: PriceRecord) =>
  1 - daysInSeason(dateFrom ?? '', dateTo ?? '');

const getMinMaxPrice = (prices: PriceRecord[]): PriceChoice => {
  const [min = prices[0], ...moreExpensive] = prices
    .filter(hasPrice)
    .sort((a, b) => a.price - b.price);
  const max = moreExpensive.at(-1);
  return max ? {min, max, isOpen: false} : {...min, isOpen: false};
};

export const hasPrice = (record: PriceRecord): record is PriceRecord & {price: number} =>
  typeof record.price === 'number';
