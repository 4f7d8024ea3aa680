import {Pressable} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import {dynamicId} from '@/i18n/messageIds';
import {Text} from '@/ui/designSystem/Text';
import {pressWithSpace} from '@/ui/form/pressWithSpace';
import {Icon} from '@/ui/Icon';
import {colors} from '@/ui/theme/tokens';

type Props = {
  /** A message id. */
  label: string;
  isSelected: boolean;
  onPress: () => void;
};

export function CheckBoxFilter({label, isSelected, onPress}: Props) {
  const {formatMessage} = useIntl();
  return (
    <Pressable
      role="checkbox"
      aria-checked={isSelected}
      className="-ml-[3px] min-h-11 flex-row items-center gap-3 py-1"
      onPress={onPress}
      {...pressWithSpace(onPress)}
    >
      <Icon
        name={isSelected ? 'checkedIcon' : 'uncheckedIcon'}
        fill={isSelected ? colors['brand-tr-green-a11y'] : colors.neutral50}
      />
      <Text className="shrink">{formatMessage(dynamicId(label))}</Text>
    </Pressable>
  );
}
