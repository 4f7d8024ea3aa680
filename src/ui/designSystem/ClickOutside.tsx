import type {ReactNode} from 'react';
import {Pressable, type StyleProp, type ViewStyle} from 'react-native';
import {Modal} from '@/platform/modal';
import {cn} from '../cn';

type Props = {
  visible: boolean;
  /** Called on a press outside, the back button and Escape. The caller then hides the layer. */
  onClose: () => void;
  children: ReactNode;
  /** Class names of the box around the content. They also place the box on the screen. */
  contentClassName?: string;
  contentStyle?: StyleProp<ViewStyle>;
  backdropClassName?: string;
  /** What screen readers call the layer. */
  'aria-label'?: string;
};

/** A transparent layer over the whole screen. A press outside the content closes it. */
export const ClickOutside = ({
  visible,
  onClose,
  children,
  contentClassName,
  contentStyle,
  backdropClassName = 'flex-1',
  ...rest
}: Props) => (
  <Modal transparent visible={visible} onRequestClose={onClose} {...rest}>
    <Pressable
      {...notAccessible}
      className={cn('web:cursor-auto web:outline-none', backdropClassName)}
      onPress={onClose}
      onAccessibilityEscape={onClose}
    >
      <Pressable
        {...notAccessible}
        className={cn('web:cursor-auto web:outline-none', contentClassName)}
        style={contentStyle}
        onPress={keepOpen}
      >
        {children}
      </Pressable>
    </Pressable>
  </Modal>
);

/** Hides both boxes from screen readers and the Tab key, but not the content inside them. */
const notAccessible = {accessible: false, tabIndex: -1} as const;
const keepOpen = () => {};
