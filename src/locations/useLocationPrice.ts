import {useContext} from 'react';
import {useIntl} from '@/i18n/IntlProvider';
import {getCurrentPriceByDate, hasPrice, type PriceRecord} from './prices';
import {readPeriodOrToday, TravelPeriodContext} from './travelPeriod';

/** The price of a location in the period of `TravelPeriodContext`, which is today by default. */
export function useLocationPrice(prices?: readonly PriceRecord[] | null) {
  const {formatCurrency, formatRange} = useIntl();
  const period = readPeriodOrToday(useContext(TravelPeriodContext));
  const choice = getCurrentPriceByDate(prices, period);

  const seasons = choice && ('min' in choice ? [choice.min, choice.max] : [choice]);
  const known = seasons?.filter(hasPrice) ?? [];
  const texts = known.map(({price, currency}) => formatCurrency(price, currency ?? 'EUR'));
  return {
    price: formatRange(texts) || undefined,
    isFree: known.length > 0 && known.every(({price}) => price === 0),
    isOpen: choice?.isOpen ?? false,
    pricesAndOpeningPeriodKnown: Boolean(prices?.length),
  };
}
