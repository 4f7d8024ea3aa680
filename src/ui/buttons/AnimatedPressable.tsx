import {Pressable, type PressableProps} from 'react-native';
import Animated, {LinearTransition} from 'react-native-reanimated';

/** Changes of its place and size are seen to happen. */
export const AnimatedPressable = (props: PressableProps) => <Base layout={transition} {...props} />;

const Base = Animated.createAnimatedComponent(Pressable);
const transition = LinearTransition.duration(200);
