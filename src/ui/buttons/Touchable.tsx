import {Pressable, type PressableProps} from 'react-native';
import {clsx} from 'clsx';
import {AnimatedPressable} from './AnimatedPressable';

export type TouchableProps = PressableProps & {
  /** Animates changes of position and size. */
  animated?: boolean;
};

/**
 * The base of all buttons that are styled with class names. Fades while pressed. Also accepts
 * touches up to 4 points outside its edges, because some buttons are smaller than a finger.
 */
export const Touchable = ({animated = false, className, ...rest}: TouchableProps) => {
  const Base = animated ? AnimatedPressable : Pressable;
  return (
    <Base
      role="button"
      hitSlop={4}
      className={clsx(
        'active:opacity-20 web:transition-opacity web:duration-150',
        // Replaces `hitSlop`, which has no effect in browsers.
        'web:before:absolute web:before:-inset-1',
        className,
      )}
      {...rest}
    />
  );
};
