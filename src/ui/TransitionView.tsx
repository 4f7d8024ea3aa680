import type {ViewProps, ViewStyle} from 'react-native';
import Animated from 'react-native-reanimated';

/** Animates changes of `transform` and `opacity` in its style. */
export const TransitionView = ({style, ...rest}: ViewProps) => (
  <Animated.View style={[transition, style]} {...rest} />
);

const transition = {
  transitionProperty: ['transform', 'opacity'],
  transitionDuration: 200,
  transitionTimingFunction: 'ease-out',
} as ViewStyle;
