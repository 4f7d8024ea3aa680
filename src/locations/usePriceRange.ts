import type {PriceRange} from '@/api/search/types.gen';
import {useIsOffline} from '@/core/network/useNetworkInfo';
import {useIntl} from '@/i18n/IntlProvider';
import type {PriceRecord} from './prices';
import {useLocationPrice} from './useLocationPrice';

type Props = {
  /** In euros. Free locations have none; without a price today both ends are null. */
  priceRange?: PriceRange;
  /** What the booking system asks at this moment. */
  price?: number;
  /** Of `price`. */
  currency?: string;
  /** All seasons: they tell what the range leaves open, and all that the phone knows. */
  prices?: readonly PriceRecord[];
};

/** What a night costs, in a few words. */
export function usePriceRange({priceRange, price, currency = 'EUR', prices}: Props) {
  const {formatMessage, formatCurrency, formatPriceRange} = useIntl();
  const isOffline = useIsOffline();
  const {price: seasonPrice, isFree} = useLocationPrice(prices);

  if (typeof price === 'number') {
    return `${formatMessage('poi.booking.from')} ${formatCurrency(price, currency)}`;
  }
  // The search index has no ranges: there a site without one needn't be free.
  const saysNothing = priceRange
    ? priceRange.min === null && priceRange.max === null
    : Boolean(prices?.length);
  if (isOffline || saysNothing) {
    if (isFree) return formatMessage('info.price.free');
    return seasonPrice ?? formatMessage('info.price.unkown');
  }
  const {min, max} = priceRange ?? {};
  if (typeof min !== 'number' && typeof max !== 'number') return formatMessage('info.price.free');
  return formatPriceRange(min ?? 0, max);
}
