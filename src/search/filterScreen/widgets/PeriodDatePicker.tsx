import {View} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import type {MessageId} from '@/i18n/messageIds';
import {Text} from '@/ui/designSystem/Text';
import {DateField} from '@/ui/pickers/DateField';

type Props = {
  title: MessageId;
  value: Date;
  minimumDate?: Date;
  onChange: (day: Date) => void;
};

/** The field for the first or the last day of a travel period. */
export function PeriodDatePicker({title, value, minimumDate, onChange}: Props) {
  const {formatMessage, formatDate} = useIntl();
  const label = formatMessage(title);
  return (
    <View className="flex-row items-center gap-3">
      <Text aria-hidden className="min-w-14">
        {label}
      </Text>
      <View className="flex-1">
        <DateField
          label={label}
          formattedValue={formatDate(value, {day: 'numeric', month: 'long'})}
          value={value}
          minimumDate={minimumDate}
          texts={{
            title: formatMessage('filters.label.travelingPeriod.picker.header'),
            cancel: formatMessage('filters.label.travelingPeriod.picker.cancel'),
            confirm: formatMessage('filters.label.travelingPeriod.picker.confirm'),
          }}
          onChange={onChange}
        />
      </View>
    </View>
  );
}
