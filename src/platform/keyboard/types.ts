import type {ComponentType, ReactNode, Ref} from 'react';
import type {ScrollView, ScrollViewProps} from 'react-native';

type KeyboardScrollViewProps = ScrollViewProps & {
  bottomOffset?: number;
  /** The page stays where it is when the keyboard has gone. */
  disableScrollOnKeyboardHide?: boolean;
  /** With `useAnimatedRef<ScrollView>()`, `useScrollOffset` follows it and sortable lists scroll it. */
  ref?: Ref<ScrollView>;
};

export interface Keyboard {
  /** Once, around the whole app. */
  Provider: ComponentType<{children: ReactNode}>;
  /** Keeps the focused field clear of the keyboard, by `bottomOffset` points. */
  ScrollView: ComponentType<KeyboardScrollViewProps>;
  /** From the text field in use to the one after it. */
  focusNextField: () => void;
}
