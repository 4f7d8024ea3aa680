import {View} from 'react-native';
import type {Poi} from '@/api/apiV1/types.gen';
import type {LocationPricingResult} from '@/api/apiV2/types.gen';
import {useIntl} from '@/i18n/IntlProvider';
import {usePriceRange} from '@/locations/prices/usePriceRange';
import {useSearchPoiPreview} from '@/locations/cards/useSearchPoiPreview';
import {Text} from '@/ui/designSystem/Text';
import type {getLowestPrice} from './getLowestPrice';

/** How many pitches are free for the stay, and from what price. */
export function PitchPrice({prices}: {prices: LocationPricingResult | undefined}) {
  const {formatMessage, formatCount, formatCurrency} = useIntl();
  if (!prices?.rentalUnitLowestPrice) {
    return (
      <Text size="sm" color="secondary" className="mt-3 grow basis-2/5">
        {formatMessage('poi.booking.not_available')}
      </Text>
    );
  }
  const free = prices.rentalUnits.filter(({pricePerNight}) => typeof pricePerNight === 'number');
  return (
    <Price
      above={formatCount('poi.booking.spots_from', free.length)}
      amount={formatCurrency(prices.rentalUnitLowestPrice, 'EUR')}
    />
  );
}

type Props = {
  lowest: NonNullable<ReturnType<typeof getLowestPrice>>;
  poi: Poi | undefined;
};

/** The lowest price of a night. Other currencies come with a range in euros, if there is one. */
export function SeasonPrice({lowest: {totalPrice, currency}, poi}: Props) {
  const {formatMessage, formatCurrency} = useIntl();
  const isForeign = currency !== 'EUR';
  const {location} = useSearchPoiPreview({poiId: isForeign && poi ? `poi-${poi.id}` : undefined});
  const {priceRange} = location ?? {};
  const range = usePriceRange({priceRange});
  const hasRange = typeof (priceRange?.min ?? priceRange?.max) === 'number';
  const amount = formatCurrency(totalPrice, currency);
  return (
    <Price
      above={totalPrice === 0 ? undefined : formatMessage('poi.booking.from')}
      amount={hasRange ? range : amount}
      below={hasRange ? amount : undefined}
    />
  );
}

type PriceProps = {above?: string; amount: string; below?: string};

function Price({above, amount, below}: PriceProps) {
  const {formatMessage} = useIntl();
  return (
    <View className="mt-3 shrink">
      {above && (
        <Text size="sm" color="secondary">
          {above}
        </Text>
      )}
      <Text size="xl" weight="bold">
        {amount}
        <Text size="sm" color="secondary">
          {` / ${formatMessage('poi.booking.perNight')}`}
        </Text>
      </Text>
      {below && (
        <Text size="sm" color="secondary">
          {below}
        </Text>
      )}
    </View>
  );
}
