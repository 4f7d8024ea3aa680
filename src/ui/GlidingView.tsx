import type {ViewProps, ViewStyle} from 'react-native';
import Animated from 'react-native-reanimated';

/** Takes a moment to reach a new `transform` or `opacity` of its style. */
export const GlidingView = ({style, ...rest}: ViewProps) => (
  <Animated.View style={[gliding, style]} {...rest} />
);

const gliding = {
  transitionProperty: ['transform', 'opacity'],
  transitionDuration: 200,
  transitionTimingFunction: 'ease-out',
} as ViewStyle;
