import {View} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import {DotSeparator} from '@/ui/cards/DotSeparator';
import {Text} from '@/ui/designSystem/Text';
import {Icon} from '@/ui/Icon';
import type {TravelDraft} from './travelDataRules';

/** The dates and the number of people, without pets, for a chip. */
export function TravelDataLabel({startDate, endDate, adults, children}: TravelDraft) {
  const {formatDateRange} = useIntl();
  return (
    <View className="flex-row items-center gap-1">
      <Text color="neutral10">{formatDateRange(startDate, endDate)}</Text>
      <DotSeparator />
      <Icon name="myAccount" size={16} />
      <Text color="neutral10">{adults + children}</Text>
    </View>
  );
}
