import type {ReactNode} from 'react';
import {View} from 'react-native';
import {useNavigation} from '@react-navigation/native';
import type Animated from 'react-native-reanimated';
import {useScrollOffset, type AnimatedRef} from 'react-native-reanimated';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {AnimatedHeader} from '@/ui/overlays/AnimatedHeader';
import {AnimatedScrollView} from '@/ui/overlays/AnimatedScrollView';
import {HeaderItems} from '@/ui/overlays/HeaderItems';

type Props = {
  /** Shown in the header that appears when the page is scrolled. */
  title: string;
  /** From `useAnimatedRef<Animated.ScrollView>()` or `useTabs`. */
  scroll: AnimatedRef<Animated.ScrollView>;
  onShare?: () => void;
  /** Between the cards and the edges of the window. */
  margin?: number;
  children: ReactNode;
};

/** The layout of the pages of a route, a day and a sight: a header over a column of cards. */
export function RoutePage({title, scroll, onShare, margin = 12, children}: Props) {
  const {goBack} = useNavigation();
  const {top, bottom} = useSafeAreaInsets();
  const scrollY = useScrollOffset(scroll);
  const column = {
    gap: 16,
    paddingHorizontal: margin,
    paddingTop: top + 12,
    paddingBottom: bottom + 16,
  };
  return (
    <View className="flex-1 bg-ui-surface-container">
      <AnimatedScrollView
        ref={scroll}
        bounces={false}
        keyboardDismissMode="on-drag"
        contentContainerStyle={column}
      >
        {children}
      </AnimatedScrollView>
      <AnimatedHeader scrollY={scrollY}>
        <HeaderItems title={title} goBack={goBack} handleShare={onShare} />
      </AnimatedHeader>
    </View>
  );
}
