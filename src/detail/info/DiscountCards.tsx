import {View} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import {dynamicId} from '@/i18n/messageIds';
import {Heading} from '@/ui/designSystem/Heading';
import {Text} from '@/ui/designSystem/Text';
import {Icon} from '@/ui/Icon';

/** The discount cards that a site accepts. `cards` also contains the others, as false. */
export function DiscountCards({cards = {}}: {cards?: Readonly<Record<string, boolean>>}) {
  const {formatMessage} = useIntl();
  const accepted = Object.keys(cards).filter((key) => cards[key]);
  return (
    <>
      <Heading size="lg" className="font-semibold">
        {`${formatMessage('info.info.discount-cards')} (${accepted.length})`}
      </Heading>
      {!accepted.length && (
        <Text color="secondary">{formatMessage('poi.details.overview.price.noDiscountCard')}</Text>
      )}
      {accepted.map((key) => (
        <View key={key} className="flex-row items-center gap-3">
          <Icon name="card" size={20} />
          <Text className="flex-1">
            {formatMessage(dynamicId(`filters.label.discount.${key}`))}
          </Text>
        </View>
      ))}
    </>
  );
}
