import type {ViewProps, ViewStyle} from 'react-native';
import Animated from 'react-native-reanimated';

/** Animates changes of `transform` and `opacity` in its style. */
export const GlidingView = ({style, ...rest}: ViewProps) => (
  <Animated.View style={[gliding, style]} {...rest} />
);

const gliding = {
  transitionProperty: ['transform', 'opacity'],
  transitionDuration: 200,
  transitionTimingFunction: 'ease-out',
} as ViewStyle;
