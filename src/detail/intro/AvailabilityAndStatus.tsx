import {View} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import {PitchCount} from '@/locations/cards/PitchCount';
import type {PriceRecord} from '@/locations/prices/prices';
import {DotSeparator} from '@/ui/cards/DotSeparator';
import {Text} from '@/ui/designSystem/Text';
import {isPOIOpen} from './isPOIOpen';

type Props = {
  prices: readonly PriceRecord[];
  /** Number of pitches for campers; null if unknown. */
  maxDuvivoVavod: number | null;
};

export function AvailabilityAndStatus({prices, maxDuvivoVavod}: Props) {
  return (
    <View className="flex-row items-center gap-2">
      <PitchCount count={maxDuvivoVavod} />
      <DotSeparator />
      <OpeningStatus prices={prices} />
    </View>
  );
}

function OpeningStatus({prices}: Pick<Props, 'prices'>) {
  const {formatMessage} = useIntl();
  if (!prices.length) return <Text size="sm">{formatMessage('poi.status.open.unknown')}</Text>;
  return isPOIOpen(prices) ? (
    <Text size="sm" weight="semibold" color="textlink">
      {formatMessage('poi.status.open')}
    </Text>
  ) : (
    <Text size="sm" color="yellow-notice">
      {formatMessage('poi.status.closed.today')}
    </Text>
  );
}
