import type {ReactNode} from 'react';
import {Modal, Pressable, type StyleProp, type ViewStyle} from 'react-native';
import {cn} from '../cn';

type Props = {
  visible: boolean;
  /** Called for a press beside the content and for the way back; the caller then hides the layer. */
  onClose: () => void;
  children: ReactNode;
  /** The box around the content, which the caller places beside the control that opens it. */
  contentClassName?: string;
  contentStyle?: StyleProp<ViewStyle>;
  backdropClassName?: string;
  /** What screen readers call the layer. */
  'aria-label'?: string;
};

/** A see-through layer over the whole screen: a press anywhere but on its content closes it. */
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
      {...silent}
      className={cn('web:cursor-auto web:outline-none', backdropClassName)}
      onPress={onClose}
      onAccessibilityEscape={onClose}
    >
      <Pressable
        {...silent}
        className={cn('web:cursor-auto web:outline-none', contentClassName)}
        style={contentStyle}
        onPress={keepOpen}
      >
        {children}
      </Pressable>
    </Pressable>
  </Modal>
);

/** Neither box is a control of its own: screen readers and the Tab key go straight to the content. */
const silent = {accessible: false, tabIndex: -1} as const;
const keepOpen = () => {};
