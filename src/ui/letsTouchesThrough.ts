import {StyleSheet} from 'react-native';

/**
 * For what lies over something else: only its children take touches. In browsers that works only
 * with a style from `StyleSheet.create`. Animated views make plain styles of all they get: they
 * need the property `pointerEvents` instead.
 */
export const {letsTouchesThrough} = StyleSheet.create({
  letsTouchesThrough: {pointerEvents: 'box-none'},
});
