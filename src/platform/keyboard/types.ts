import type {ComponentType, ReactNode} from 'react';
import type {ScrollViewProps} from 'react-native';

export interface Keyboard {
  /** Once, around the whole app. */
  Provider: ComponentType<{children: ReactNode}>;
  /** Keeps the focused field clear of the keyboard, by `bottomOffset` points. */
  ScrollView: ComponentType<ScrollViewProps & {bottomOffset?: number}>;
  /** From the text field in use to the one after it. */
  focusNextField: () => void;
}
