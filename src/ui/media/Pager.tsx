import {
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
  type ReactNode,
  type Ref,
} from 'react';
import {ScrollView, useWindowDimensions, View} from 'react-native';
import {useIsAfterFirstRender} from '@/core/hooks/useIsAfterFirstRender';
import {cn} from '../cn';
import {focusRing} from './focusRing';
import {useMouseDragScroll} from './useMouseDragScroll';

export type PagerHandle = {
  /** Scrolls to a page with an animation. */
  scrollToPage: (index: number) => void;
};

type Props = {
  pages: readonly ReactNode[];
  /** Width of one page. With a `gap`, the pages snap every `width + gap` points. */
  width: number;
  gap?: number;
  /** Margin at both ends of a pager that is as wide as the window. Pages scroll through it. */
  inset?: keyof typeof insets;
  /** The visible page. Start with any page, then pass what `onIndexChange` reports. */
  index: number;
  onIndexChange: (index: number) => void;
  /** Stops the pager from scrolling, for example while a finger moves a zoomed photo. */
  isLocked?: boolean;
  ref?: Ref<PagerHandle>;
};

/** In points. */
const insets = {
  12: {scroll: 'web:scroll-px-3', content: 'px-3'},
  16: {scroll: 'web:scroll-px-4', content: 'px-4'},
};

/** Pages side by side, turned by swipe, mouse or arrow keys. Only the nearest ones are rendered. */
export function Pager({
  pages,
  width,
  gap = 0,
  inset,
  index,
  onIndexChange,
  isLocked = false,
  ref,
}: Props) {
  const view = useRef<ScrollView>(null);
  const step = width + gap;
  const visiblePageCount = useWindowDimensions().width / step;
  // Pages that are visible only after a swipe are rendered later than the rest of the screen.
  const maxRenderDistance = useIsAfterFirstRender()
    ? Math.ceil(visiblePageCount) + 1
    : Math.round(visiblePageCount) - 1;
  const visiblePage = useRef(index);
  const [start] = useState({x: index * step, y: 0});
  useMouseDragScroll(view);
  // Browsers ignore `contentOffset`, and a rotated phone has pages of another width.
  useLayoutEffect(() => {
    // Not for the first page: it is in place, and scrolling would make browsers lay out everything.
    if (visiblePage.current)
      view.current?.scrollTo({x: visiblePage.current * step, animated: false});
  }, [step]);
  useImperativeHandle(ref, () => ({
    scrollToPage: (page) => view.current?.scrollTo({x: page * step, animated: true}),
  }));
  return (
    <View className={cn('shrink grow', focusRing.around)}>
      <ScrollView
        ref={view}
        horizontal
        showsHorizontalScrollIndicator={false}
        scrollEnabled={!isLocked}
        scrollEventThrottle={16}
        contentOffset={start}
        snapToInterval={step}
        snapToAlignment="start"
        disableIntervalMomentum
        decelerationRate="fast"
        className={cn(
          'web:snap-x web:snap-mandatory web:outline-none',
          inset && insets[inset].scroll,
        )}
        contentContainerClassName={inset && insets[inset].content}
        onScroll={({nativeEvent}) => {
          const page = Math.round(nativeEvent.contentOffset.x / step);
          if (page === visiblePage.current || page < 0 || page >= pages.length) return;
          visiblePage.current = page;
          onIndexChange(page);
        }}
      >
        {pages.map((page, i) => (
          <View
            key={i}
            className="web:snap-start"
            style={i === pages.length - 1 ? {width} : {width: step, paddingRight: gap}}
          >
            {Math.abs(i - index) <= maxRenderDistance && page}
          </View>
        ))}
      </ScrollView>
    </View>
  );
}
