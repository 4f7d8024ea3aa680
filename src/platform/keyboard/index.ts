import {
  KeyboardAwareScrollView,
  KeyboardController,
  KeyboardProvider,
} from 'react-native-keyboard-controller';
import {withUniwind} from 'uniwind';
import type {Keyboard} from './types';

export const keyboard: Keyboard = {
  Provider: KeyboardProvider,
  ScrollView: withUniwind(KeyboardAwareScrollView),
  focusNextField: () => KeyboardController.setFocusTo('next'),
};
