import {View, type ViewProps, type ViewStyle} from 'react-native';

/**
 * Uses a CSS transition. The first screen has such views, and the first Reanimated view would make
 * the browser set up all animations of that library.
 */
export const TransitionView = ({style, ...rest}: ViewProps) => (
  <View style={[transition, style]} {...rest} />
);

const transition = {
  transitionProperty: 'transform, opacity',
  transitionDuration: '200ms',
  transitionTimingFunction: 'ease-out',
} as ViewStyle;
