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
  /** Stands in the header that comes once the page has scrolled. */
  title: string;
  /** `useAnimatedRef<Animated.ScrollView>()`, or that of `useTabs`. */
  scroll: AnimatedRef<Animated.ScrollView>;
  onShare?: () => void;
  /** Between the cards and the edges of the window. */
  margin?: number;
  children: ReactNode;
};

/** The frame around a route, one of its days or a sight: cards below each other. */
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
      <AnimatedHeader
        scrollY={scrollY}
        headerScrollDistance={100}
        headerMaxHeight={100}
        headerBgColor="white"
      >
        <HeaderItems title={title} goBack={goBack} handleShare={onShare} />
      </AnimatedHeader>
    </View>
  );
}
