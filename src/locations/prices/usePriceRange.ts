import type {PriceRange} from '@/api/search/types.gen';
import {useIsOffline} from '@/core/network/useNetworkInfo';
import {useIntl} from '@/i18n/IntlProvider';
import type {PriceRecord} from './prices';
import {useLocationPrice} from './useLocationPrice';

type Props = {
  /** In euros. Absent for free locations. Both ends are null if there is no price for today. */
  priceRange?: PriceRange;
  /** The current price in the booking system. */
  price?: number;
  /** The currency of `price`. */
  currency?: string;
  /** The prices of all seasons. Used offline, and if `priceRange` has no price. */
  prices?: readonly PriceRecord[];
};

/** The price of a night as text, such as "€15 - €20" or "Free". */
export function usePriceRange({priceRange, price, currency = 'EUR', prices}: Props) {
  const {formatMessage, formatCurrency, formatPriceRange} = useIntl();
  const isOffline = useIsOffline();
  const {price: seasonPrice, isFree} = useLocationPrice(prices);

  if (typeof price === 'number') {
    return `${formatMessage('poi.booking.from')} ${formatCurrency(price, currency)}`;
  }
  // Results of the search index never have a range, so those sites aren't necessarily free.
  const isRangeUnknown = priceRange
    ? priceRange.min === null && priceRange.max === null
    : Boolean(prices?.length);
  if (isOffline || isRangeUnknown) {
    if (isFree) return formatMessage('info.price.free');
    return seasonPrice ?? formatMessage('info.price.unkown');
  }
  const {min, max} = priceRange ?? {};
  if (typeof min !== 'number' && typeof max !== 'number') return formatMessage('info.price.free');
  return formatPriceRange(min ?? 0, max);
}
