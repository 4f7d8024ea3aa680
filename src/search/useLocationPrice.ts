import {useIntl} from '@/i18n/IntlProvider';
import {useFiltersValue} from './FiltersProvider';
import {getCurrentPriceByDate, type PriceRecord} from './prices';
import {readPeriodOrToday} from './travelPeriod';

/** What a location costs in the travel period of the surrounding filters, or else today. */
export function useLocationPrice(prices?: readonly PriceRecord[] | null) {
  const {formatCurrency} = useIntl();
  const period = readPeriodOrToday(useFiltersValue('filters.price.date'));
  const choice = getCurrentPriceByDate(prices, period);

  const amounts = choice && 'min' in choice ? [choice.min, choice.max] : [choice];
  const price = amounts
    .flatMap((record) =>
      typeof record?.price === 'number'
        ? formatCurrency(record.price, record.currency ?? 'EUR')
        : [],
    )
    .join(' - ');
  return {
    price: price || undefined,
    isOpen: choice?.isOpen ?? false,
    pricesAndOpeningPeriodKnown: Boolean(prices?.length),
  };
}
