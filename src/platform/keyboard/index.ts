import {
  KeyboardAwareScrollView,
  KeyboardController,
  KeyboardProvider,
} from 'react-native-keyboard-controller';
import {withUniwind} from 'uniwind';
import type {Keyboard} from './types';

export const keyboard: Keyboard = {
  Provider: KeyboardProvider,
  // The cast is safe: its ref has everything that the ref of a `ScrollView` has.
  ScrollView: withUniwind(KeyboardAwareScrollView) as Keyboard['ScrollView'],
  focusNextField: () => KeyboardController.setFocusTo('next'),
};
