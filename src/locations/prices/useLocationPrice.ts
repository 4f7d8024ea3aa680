import {useContext} from 'react';
import {useIntl} from '@/i18n/IntlProvider';
import {getCurrentPriceByDate, hasPrice, type PriceRecord} from './prices';
import {decodePeriodOrToday, TravelPeriodContext} from './travelPeriod';

/** The price of a location in the period of `TravelPeriodContext`, which is today by default. */
export function useLocationPrice(prices?: readonly PriceRecord[] | null) {
  const {formatCurrency, joinRange} = useIntl();
  const period = decodePeriodOrToday(useContext(TravelPeriodContext));
  const choice = getCurrentPriceByDate(prices, period);

  const seasons = choice && ('min' in choice ? [choice.min, choice.max] : [choice]);
  const knownPrices = seasons?.filter(hasPrice) ?? [];
  const texts = knownPrices.map(({price, currency}) => formatCurrency(price, currency ?? 'EUR'));
  return {
    price: joinRange(texts) || undefined,
    isFree: knownPrices.length > 0 && knownPrices.every(({price}) => price === 0),
    isOpen: choice?.isOpen ?? false,
    pricesAndOpeningPeriodKnown: Boolean(prices?.length),
  };
}
