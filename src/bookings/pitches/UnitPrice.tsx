import {View} from 'react-native';
import type {RentalUnitResponse} from '@/api/apiV2/types.gen';
import {useIntl} from '@/i18n/IntlProvider';
import {TRButton} from '@/ui/buttons/TRButton';
import {Text} from '@/ui/designSystem/Text';
import {useBookNow} from './useBookNow';

/** Price of the stay, and the button to book it online. A unit without a price is fully booked. */
export function UnitPrice({unit}: {unit: RentalUnitResponse}) {
  const {formatMessage, formatCount, formatCurrency} = useIntl();
  const {pricePerNight, totalPrice, duration} = unit.pricing ?? {};
  const prices = {
    price_per_night: formatCurrency(pricePerNight ?? 0, 'EUR'),
    total_price: formatCurrency(totalPrice ?? 0, 'EUR'),
  };
  const bookNow = useBookNow(unit, prices);
  if (!unit.pricing) {
    return (
      <Text size="sm" color="red-negative" className="text-center">
        {formatMessage('rental_item.fully_booked')}
      </Text>
    );
  }
  return (
    <View className="gap-1">
      <View className="flex-row justify-between gap-4">
        <Text size="sm" color="secondary" className="shrink">
          {formatMessage('rental_item.price_per_night.one').trim()}
        </Text>
        <Text size="sm">{prices.price_per_night}</Text>
      </View>
      <View className="flex-row justify-between gap-4">
        <Text weight="semibold" className="shrink">
          {formatCount('rental_item.nights_total', duration ?? 0)}
        </Text>
        <Text weight="semibold">{prices.total_price}</Text>
      </View>
      {bookNow && (
        <TRButton
          variant="CTA"
          className="mt-3"
          title={formatMessage('rental_item.book_now')}
          onPress={bookNow}
        />
      )}
    </View>
  );
}
