import {StyleSheet} from 'react-native';

/**
 * For an overlay: touches go through it, and only its children receive them. In browsers, this
 * works only with a style from `StyleSheet.create`. Animated views flatten their styles, so set
 * their prop `pointerEvents` instead.
 */
export const {pointerEventsBoxNone} = StyleSheet.create({
  pointerEventsBoxNone: {pointerEvents: 'box-none'},
});
