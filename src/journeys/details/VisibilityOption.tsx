import {View} from 'react-native';
import {Touchable} from '@/ui/buttons/Touchable';
import {cn} from '@/ui/cn';
import {Text} from '@/ui/designSystem/Text';
import {Icon, type IconName} from '@/ui/Icon';
import {colors} from '@/ui/theme/tokens';

type Props = {
  icon: IconName;
  /** Translated texts, not message ids. */
  title: string;
  description: string;
  isSelected: boolean;
  onPress: () => void;
};

export const VisibilityOption = ({icon, title, description, isSelected, onPress}: Props) => (
  <Touchable
    role="radio"
    aria-checked={isSelected}
    className={cn(
      'gap-1 rounded-xl border-2 px-3.5 py-2.5',
      isSelected
        ? 'border-brand-tr-green-a11y bg-brand-tr-green-a11y-opacity05'
        : 'border-ui-surface-container bg-ui-surface-container',
    )}
    onPress={onPress}
  >
    <View className="min-h-6 flex-row items-center gap-2.5">
      <Icon name={icon} size={20} />
      <Text weight="semibold" className="flex-1">
        {title}
      </Text>
      {isSelected && (
        <Icon name="ic24_checkSeparate" size={24} fill={colors['brand-tr-green-a11y']} />
      )}
    </View>
    <Text size="sm" color="secondary">
      {description}
    </Text>
  </Touchable>
);
