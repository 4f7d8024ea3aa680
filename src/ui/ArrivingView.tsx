import Animated, {
  FadeIn,
  FadeInDown,
  FadeInUp,
  FadeOut,
  FadeOutDown,
  FadeOutUp,
  ReduceMotion,
  SlideInDown,
  useReducedMotion,
} from 'react-native-reanimated';
import type {ArrivingViewProps} from './arrivingViewProps';

/** Animates when it appears. If the traveller prefers reduced motion, it only fades in. */
export function ArrivingView({from = 'nowhere', leaves = false, ...rest}: ArrivingViewProps) {
  const isCalm = useReducedMotion();
  const {entering, exiting} = ways[isCalm ? 'nowhere' : from];
  return <Animated.View entering={entering} exiting={leaves ? exiting : undefined} {...rest} />;
}

const TIME = 200;
const calmly = ReduceMotion.Never; // fading is fine with reduced motion

const ways = {
  edge: {entering: SlideInDown.duration(TIME), exiting: undefined},
  below: {entering: FadeInDown.duration(TIME), exiting: FadeOutDown.duration(TIME)},
  above: {entering: FadeInUp.duration(TIME), exiting: FadeOutUp.duration(TIME)},
  nowhere: {
    entering: FadeIn.duration(TIME).reduceMotion(calmly),
    exiting: FadeOut.duration(TIME).reduceMotion(calmly),
  },
};
