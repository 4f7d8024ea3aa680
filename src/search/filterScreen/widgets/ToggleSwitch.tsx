import {View} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import {dynamicId} from '@/i18n/messageIds';
import {Text} from '@/ui/designSystem/Text';
import {Switch} from '@/ui/form/Switch';

type Props = {
  /** A message id. */
  text: string;
  isEnabled: boolean;
  onValueChange: () => void;
};

/** A row with a switch. */
export function ToggleSwitch({text, isEnabled, onValueChange}: Props) {
  const {formatMessage} = useIntl();
  const label = formatMessage(dynamicId(text));
  return (
    <View className="min-h-[55px] flex-row items-center justify-between gap-4 py-2">
      <Text aria-hidden size="lg" className="shrink leading-[1.5rem]">
        {label}
      </Text>
      <Switch label={label} isOn={isEnabled} onChange={onValueChange} />
    </View>
  );
}
