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
import type {EnteringViewProps} from './enteringViewProps';

/** Animates when it appears. If the traveller prefers reduced motion, it only fades in. */
export function EnteringView({from = 'nowhere', animatesExit = false, ...rest}: EnteringViewProps) {
  const prefersReducedMotion = useReducedMotion();
  const {entering, exiting} = animations[prefersReducedMotion ? 'nowhere' : from];
  return (
    <Animated.View entering={entering} exiting={animatesExit ? exiting : undefined} {...rest} />
  );
}

const DURATION_MS = 200;
const evenWithReducedMotion = ReduceMotion.Never; // fading is fine with reduced motion

const animations = {
  edge: {entering: SlideInDown.duration(DURATION_MS), exiting: undefined},
  below: {entering: FadeInDown.duration(DURATION_MS), exiting: FadeOutDown.duration(DURATION_MS)},
  above: {entering: FadeInUp.duration(DURATION_MS), exiting: FadeOutUp.duration(DURATION_MS)},
  nowhere: {
    entering: FadeIn.duration(DURATION_MS).reduceMotion(evenWithReducedMotion),
    exiting: FadeOut.duration(DURATION_MS).reduceMotion(evenWithReducedMotion),
  },
};
