import type {ViewProps} from 'react-native';
import Animated, {useReducedMotion} from 'react-native-reanimated';
import {cn} from '../cn';

/** A placeholder for content that is loading. Its class names give it the shape of that content. */
export function Skeleton({className, style, ...rest}: ViewProps) {
  const prefersReducedMotion = useReducedMotion();
  return (
    <Animated.View
      className={cn('rounded-md bg-neutral90', className)}
      style={[!prefersReducedMotion && pulse, style]}
      {...rest}
    />
  );
}

// The class for it, `animate-pulse`, moves nothing on phones.
const pulse = {
  animationName: {'50%': {opacity: 0.5}},
  animationDuration: '2s',
  animationTimingFunction: 'ease-in-out',
  animationIterationCount: 'infinite',
} as const;
