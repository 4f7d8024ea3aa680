import {
  KeyboardAwareScrollView,
  KeyboardController,
  KeyboardProvider,
} from 'react-native-keyboard-controller';
import {withUniwind} from 'uniwind';
import type {Keyboard} from './types';

export const keyboard: Keyboard = {
  Provider: KeyboardProvider,
  // Its ref is a scroll view that can do more.
  ScrollView: withUniwind(KeyboardAwareScrollView) as Keyboard['ScrollView'],
  focusNextField: () => KeyboardController.setFocusTo('next'),
};
