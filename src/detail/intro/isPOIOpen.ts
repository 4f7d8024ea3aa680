import {isInSeason} from '@/locations/prices/isInSeason';
import {normalizePriceData, type PriceRecord} from '@/locations/prices/prices';

/** Whether a site is open today in one of its seasons. */
export const isPOIOpen = (prices: readonly PriceRecord[]) =>
  prices.map(normalizePriceData).some(({dateFrom, dateTo}) => isOpen(dateFrom, dateTo));

const isOpen = (start?: string | null, end?: string | null) => isInSeason(new Date(), start, end);
