import {Pressable, type PressableProps} from 'react-native';
import {clsx} from 'clsx';
import {AnimatedPressable} from './AnimatedPressable';

export type TouchableProps = PressableProps & {
  /** Changes of place and size are seen to happen. */
  animated?: boolean;
};

/**
 * What the buttons of class names are built on. It fades while pressed, and counts touches up to
 * 4 points beside it: some are smaller than a finger.
 */
export const Touchable = ({animated = false, className, ...rest}: TouchableProps) => {
  const Base = animated ? AnimatedPressable : Pressable;
  return (
    <Base
      role="button"
      hitSlop={4}
      className={clsx(
        'active:opacity-20 web:transition-opacity web:duration-150',
        // Browsers know no `hitSlop`.
        'web:before:absolute web:before:-inset-1',
        className,
      )}
      {...rest}
    />
  );
};
