import {Touchable} from '@/ui/buttons/Touchable';
import {Icon, type IconName} from '@/ui/Icon';
import {testProperties} from '@/ui/testProperties';
import {colors} from '@/ui/theme/tokens';

type Props = {icon: IconName; label: string; testId?: string; onPress: () => void};

/** Floats over the map. */
export const RoundButton = ({icon, label, testId, onPress}: Props) => (
  <Touchable
    className="h-11 w-11 items-center justify-center rounded-full bg-white tr-shadow"
    {...(testId && testProperties(testId))}
    accessibilityLabel={label}
    onPress={onPress}
  >
    <Icon name={icon} size={20} fill={colors['brand-tr-pinegreen']} />
  </Touchable>
);
