import {Touchable} from '@/ui/buttons/Touchable';
import {Text} from '@/ui/designSystem/Text';
import {Icon, type IconName} from '@/ui/Icon';
import {colors} from '@/ui/theme/tokens';

type Props = {
  onPress: () => void;
  icon: IconName;
  /** Already translated. */
  title: string;
};

/** Stands at the left above the photos of a site. */
export const CustomButtonWithPlus = ({onPress, icon, title}: Props) => (
  <Touchable
    className="min-h-11 shrink flex-row items-center gap-2 rounded-[10px] border-2 border-brand-tr-pinegreen bg-white px-3"
    onPress={onPress}
  >
    <Text weight="semibold" className="shrink text-[13px] text-brand-tr-pinegreen">
      {title}
    </Text>
    <Icon name={icon} size={20} fill={colors['brand-tr-pinegreen']} />
  </Touchable>
);
