import type {ReactNode} from 'react';
import {Gesture, GestureDetector} from 'react-native-gesture-handler';
import Animated, {
  Easing,
  FadeIn,
  FadeInDown,
  FadeInUp,
  FadeOut,
  ReduceMotion,
  useReducedMotion,
} from 'react-native-reanimated';

type Props = {isAtBottom: boolean; onSwipe: () => void; children: ReactNode};

/** Comes in from the edge of the screen that it stands at, and goes with a swipe. */
export function FlyingToast({isAtBottom, onSwipe, children}: Props) {
  const isCalm = useReducedMotion();
  const entering = isCalm ? fadeIn : isAtBottom ? fromBelow : fromAbove;
  const swipe = Gesture.Pan().runOnJS(true).activeOffsetY([-10, 10]).onStart(onSwipe);
  return (
    <GestureDetector gesture={swipe}>
      <Animated.View entering={entering} exiting={fadeOut}>
        {children}
      </Animated.View>
    </GestureDetector>
  );
}

const easeOut = Easing.bezier(0, 0, 0.58, 1);
const calmly = ReduceMotion.Never; // fading is no motion
const fadeIn = FadeIn.duration(200).reduceMotion(calmly);
const fadeOut = FadeOut.duration(200).reduceMotion(calmly);
const fromAbove = FadeInUp.duration(200).easing(easeOut);
const fromBelow = FadeInDown.duration(200).easing(easeOut);
