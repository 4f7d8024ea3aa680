import type {ComponentType, ReactNode, Ref} from 'react';
import type {ScrollView, ScrollViewProps} from 'react-native';

type KeyboardScrollViewProps = ScrollViewProps & {
  bottomOffset?: number;
  /** Keeps the scroll position when the keyboard closes. */
  disableScrollOnKeyboardHide?: boolean;
  /** Pass a `useAnimatedRef<ScrollView>()` to use it with `useScrollOffset` or a sortable list. */
  ref?: Ref<ScrollView>;
};

export interface Keyboard {
  /** Render it once, around the whole app. */
  Provider: ComponentType<{children: ReactNode}>;
  /** Keeps the focused field `bottomOffset` points above the keyboard. */
  ScrollView: ComponentType<KeyboardScrollViewProps>;
  /** Moves the focus from the current text field to the next one. */
  focusNextField: () => void;
}
