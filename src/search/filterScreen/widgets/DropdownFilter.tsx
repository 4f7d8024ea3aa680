import {View} from 'react-native';
import {useIntl, type FormattingContext} from '@/i18n/IntlProvider';
import {dynamicId} from '@/i18n/messageIds';
import {Text} from '@/ui/designSystem/Text';
import {Select} from '@/ui/form/Select';
import type {ChoiceDefinition, FilterContent, FilterOption, FilterValue} from '../../filters';

type Props = {
  filter: ChoiceDefinition;
  value?: FilterContent;
  onChange: (filter: FilterValue) => void;
};

export function DropdownFilter({filter, value, onChange}: Props) {
  const {formatMessage} = useIntl();
  const label = formatMessage(filter.label);
  const place = filter.options.findIndex((option) => hasSameContent(option.value, value));
  return (
    <View className="flex-row items-center gap-3 py-1">
      <Text aria-hidden className="flex-1">
        {label}
      </Text>
      <View className="w-1/2">
        <Select
          label={label}
          items={filter.options.map((option, index) => ({
            key: String(index),
            label: getOptionLabel(option, formatMessage),
          }))}
          selected={place < 0 ? undefined : String(place)}
          onChange={(key) => onChange({...filter, value: filter.options[Number(key)].value})}
        />
      </View>
    </View>
  );
}

/** Compares the content, because lists from links and saved sets are different instances. */
const hasSameContent = (a?: FilterContent, b?: FilterContent) =>
  JSON.stringify(a ?? null) === JSON.stringify(b ?? null);

const getOptionLabel = (
  {label, value}: FilterOption,
  formatMessage: FormattingContext['formatMessage'],
) => {
  const numbers = Array.isArray(value) ? value.map(Number).filter((each) => !isNaN(each)) : [];
  return formatMessage(dynamicId(String(label)), {
    value: value as number,
    min: Math.min(...numbers),
    max: Math.max(...numbers),
  });
};
