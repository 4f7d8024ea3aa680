import {isInSeason} from '@/locations/isInSeason';
import {normalizePriceData, type PriceRecord} from '@/locations/prices';

/** Whether a site is open today in one of its seasons. */
export const isPOIOpen = (prices: readonly PriceRecord[]) =>
  prices.map(normalizePriceData).some(({dateFrom, dateTo}) => isOpen(dateFrom, dateTo));

const isOpen = (start?: string | null, end?: string | null) => isInSeason(new Date(), start, end);
