import Animated, {type AnimatedScrollViewProps} from 'react-native-reanimated';

/**
 * Scrolls a page whose offset moves other things, such as an `AnimatedHeader`. Its ref is one of
 * `useAnimatedRef<Animated.ScrollView>()`, with which `useScrollOffset` tells the offset.
 */
export const AnimatedScrollView = (props: AnimatedScrollViewProps) => (
  <Animated.ScrollView nestedScrollEnabled showsVerticalScrollIndicator={false} {...props} />
);
