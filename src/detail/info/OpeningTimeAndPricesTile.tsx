import {View} from 'react-native';
import type {PriceRange} from '@/api/search/types.gen';
import {createDate} from '@/core/calendarDays';
import {useIntl} from '@/i18n/IntlProvider';
import {isInSeason} from '@/locations/prices/isInSeason';
import {Text} from '@/ui/designSystem/Text';

type Price = {
  price?: number | null;
  /** The currency of `price`. */
  currency: string;
  /** In euros. */
  priceRange?: PriceRange;
};

type Props = Price & {startDate: string; endDate: string};

/** One season of a site. The current season is highlighted. */
export function OpeningTimeAndPricesTile({startDate, endDate, ...price}: Props) {
  const {formatMessage, formatDate} = useIntl();
  const formatDay = (date: string) =>
    formatDate(createDate(date), {day: 'numeric', month: 'short'});
  return (
    <View className="py-2.5 md:flex-row md:justify-between">
      <Text weight={isCurrentSeason(startDate, endDate) ? 'semibold' : 'normal'}>
        {formatMessage('poi.details.overview.price.prohibited.date', {
          startDate: formatDay(startDate),
          endDate: formatDay(endDate),
        })}
      </Text>
      <PriceLine {...price} />
    </View>
  );
}

const isCurrentSeason = (startDate: string, endDate: string) =>
  isInSeason(new Date(), startDate, endDate);

function PriceLine({price, currency, priceRange}: Price) {
  const {formatMessage, formatCurrency, joinRange} = useIntl();
  if (typeof price !== 'number') {
    return (
      <Text numberOfLines={1} className="italic">
        {formatMessage('info.price.unkown')}
      </Text>
    );
  }
  if (price === 0) return <Text weight="semibold">{formatMessage('info.price.free')}</Text>;

  const localPrice = formatCurrency(price, currency);
  const {min, max} = priceRange ?? {};
  if (currency === 'EUR' || !min) return <Text weight="semibold">{localPrice}</Text>;
  const inEuros = (amount: number) => formatCurrency(amount, 'EUR');
  return (
    <Text weight="semibold">
      {max ? joinRange([inEuros(min), inEuros(max)]) : `${inEuros(min)} +`}{' '}
      <Text>{`(${localPrice})`}</Text>
    </Text>
  );
}
