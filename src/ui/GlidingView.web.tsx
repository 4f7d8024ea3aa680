import {View, type ViewProps, type ViewStyle} from 'react-native';

/**
 * Browsers glide by themselves. The first screen has such views, and would wait for the animation
 * library, which sets up all its movements once one of its own is drawn.
 */
export const GlidingView = ({style, ...rest}: ViewProps) => (
  <View style={[gliding, style]} {...rest} />
);

const gliding = {
  transitionProperty: 'transform, opacity',
  transitionDuration: '200ms',
  transitionTimingFunction: 'ease-out',
} as ViewStyle;
