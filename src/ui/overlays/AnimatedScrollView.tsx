import Animated, {type AnimatedScrollViewProps} from 'react-native-reanimated';

/**
 * For a page whose scroll offset animates other views, such as an `AnimatedHeader`. Create its ref
 * with `useAnimatedRef<Animated.ScrollView>()`, and pass the same ref to `useScrollOffset`.
 */
export const AnimatedScrollView = (props: AnimatedScrollViewProps) => (
  <Animated.ScrollView nestedScrollEnabled showsVerticalScrollIndicator={false} {...props} />
);
