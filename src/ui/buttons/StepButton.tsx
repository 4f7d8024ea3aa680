import {cn} from '../cn';
import {Icon, type IconName} from '../Icon';
import {Touchable} from './Touchable';

const sizes = {
  sm: {box: 'size-[36px] web:before:-inset-1.5', icon: 18, hitSlop: 6},
  lg: {box: 'size-[44px]', icon: 20, hitSlop: 4},
};

type Props = {
  icon: IconName;
  /** What a press does, for screen readers: “Adults + 1”. */
  label: string;
  size?: keyof typeof sizes;
  disabled?: boolean;
  onPress: () => void;
};

/** Stands beside a number and changes it by one. */
export const StepButton = ({icon, label, size = 'lg', disabled = false, onPress}: Props) => (
  <Touchable
    aria-label={label}
    disabled={disabled}
    hitSlop={sizes[size].hitSlop}
    className={cn(
      'items-center justify-center rounded-full border border-neutral90',
      sizes[size].box,
      disabled && 'opacity-40',
    )}
    onPress={onPress}
  >
    <Icon name={icon} size={sizes[size].icon} />
  </Touchable>
);
