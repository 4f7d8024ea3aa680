import {ActivityIndicator} from 'react-native';
import Animated, {FadeIn, ReduceMotion} from 'react-native-reanimated';

/** Floats over the rows, so that they don't move. Appears only if the response takes a while. */
export const LoadingIndicator = () => (
  <Animated.View
    entering={fadeIn}
    className="pointer-events-none absolute top-4 self-center rounded-full bg-white p-2 tr-shadow"
  >
    <ActivityIndicator size="large" colorClassName="accent-brand-tr-green" />
  </Animated.View>
);

const fadeIn = FadeIn.delay(300).duration(200).reduceMotion(ReduceMotion.Never);
