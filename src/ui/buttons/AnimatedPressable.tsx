import {Pressable, type PressableProps} from 'react-native';
import Animated, {LinearTransition} from 'react-native-reanimated';

/** Animates changes of its position and size. */
export const AnimatedPressable = (props: PressableProps) => <Base layout={transition} {...props} />;

const Base = Animated.createAnimatedComponent(Pressable);
const transition = LinearTransition.duration(200);
