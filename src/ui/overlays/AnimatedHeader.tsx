import type {ReactNode} from 'react';
import {StyleSheet, View, type ColorValue, type StyleProp, type ViewStyle} from 'react-native';
import Animated, {
  interpolate,
  useAnimatedStyle,
  useDerivedValue,
  type SharedValue,
} from 'react-native-reanimated';
import {useSafeAreaInsets} from 'react-native-safe-area-context';

type Props = {
  /** The page's scroll offset: `useScrollOffset(ref)`, with `ref` on its `AnimatedScrollView`. */
  scrollY: SharedValue<number>;
  /** The offset at which the header is fully shown. */
  headerScrollDistance?: number;
  /** How far the hidden header is moved up. */
  headerMaxHeight?: number;
  /** Not a time: the header appears while the page scrolls a third of this, at least 50 points. */
  animationDuration?: number;
  headerBgColor?: ColorValue;
  shouldNotHaveSafeArea?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** Slides and fades in over a page once the page has scrolled. */
export function AnimatedHeader({
  scrollY,
  headerScrollDistance = 100,
  headerMaxHeight = 100,
  animationDuration = 150,
  headerBgColor = 'white',
  shouldNotHaveSafeArea = false,
  containerStyle,
  children,
}: Props) {
  const scrollRange = Math.max(50, animationDuration / 3);
  const progress = useDerivedValue(() =>
    interpolate(
      scrollY.get(),
      [headerScrollDistance - scrollRange, headerScrollDistance],
      [0, 1],
      'clamp',
    ),
  );
  const panel = useAnimatedStyle((): ViewStyle & {visibility: string} => ({
    opacity: progress.get(),
    transform: [{translateY: (progress.get() - 1) * headerMaxHeight}],
    // Keeps the Tab key out of the hidden header. Phones ignore this style, and don't need it.
    visibility: progress.get() ? 'visible' : 'hidden',
  }));
  const content = useAnimatedStyle(() => ({opacity: progress.get()}));
  return (
    <Animated.View
      className="absolute inset-x-0 top-0 z-10 bg-white tr-shadow"
      pointerEvents="box-none"
      style={[panel, containerStyle]}
    >
      <Animated.View style={content}>
        {!shouldNotHaveSafeArea && (
          <SafeAreaStrip color={headerBgColor} panelStyle={containerStyle} />
        )}
        {children}
      </Animated.View>
    </Animated.View>
  );
}

type StripProps = {color?: ColorValue; panelStyle: StyleProp<ViewStyle>};

/** Adds the height of the status bar, minus the top padding that the header already has. */
function SafeAreaStrip({color, panelStyle}: StripProps) {
  const {top} = useSafeAreaInsets();
  const padding = Number(StyleSheet.flatten(panelStyle)?.paddingTop ?? 0);
  return <View style={{height: Math.max(0, top - padding), backgroundColor: color}} />;
}
