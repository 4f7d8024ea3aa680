import {memo, useEffect, useRef, type Ref} from 'react';
import {Pressable, ScrollView, View} from 'react-native';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {Text} from '../designSystem/Text';
import {useMouseDragScroll} from '../media/useMouseDragScroll';

type Props = {
  /** Texts, not message ids. */
  labels: readonly string[];
  selected: number;
  /** Also called for the tab that is already selected. */
  onPress: (index: number) => void;
  /** Before the first tab and after the last one, in points. */
  inset?: number;
  /** For measuring the position of the strip in its page. */
  ref?: Ref<View>;
};

/** Tabs that scroll sideways if they don't fit. The page itself shows the selected content. */
export function TabStrip({labels, selected, onPress, inset = 8, ref}: Props) {
  const strip = useRef<ScrollView>(null);
  const tabOffsets = useRef<number[]>([]);
  useMouseDragScroll(strip);
  const scrollToTab = (index: number) =>
    strip.current?.scrollTo({x: (tabOffsets.current[index] ?? 0) - MARGIN});
  useEffect(() => scrollToTab(selected), [selected]);
  const press = useStableCallback(onPress);
  const saveTabOffset = useStableCallback((index: number, start: number) => {
    tabOffsets.current[index] = start;
    if (index === selected) scrollToTab(index);
  });
  return (
    <View ref={ref} className="border-b border-ui-outline bg-white">
      <ScrollView
        ref={strip}
        horizontal
        bounces={false}
        showsHorizontalScrollIndicator={false}
        role="tablist"
        className="-mb-px"
        contentContainerClassName="gap-5"
        contentContainerStyle={{paddingHorizontal: inset}}
      >
        {labels.map((label, index) => (
          <Tab
            key={index}
            index={index}
            label={label}
            isSelected={index === selected}
            onPress={press}
            onOffsetMeasured={saveTabOffset}
          />
        ))}
      </ScrollView>
    </View>
  );
}

/** Keeps a part of the previous tab visible. */
const MARGIN = 48;

type TabProps = {
  index: number;
  label: string;
  isSelected: boolean;
  onPress: (index: number) => void;
  /** Reports where the tab begins in the strip. */
  onOffsetMeasured: (index: number, start: number) => void;
};

// One long swipe of the page selects many tabs in turn: only two of them re-render each time.
const Tab = memo(({index, label, isSelected, onPress, onOffsetMeasured}: TabProps) => (
  <Pressable
    role="tab"
    aria-selected={isSelected}
    className="min-h-12 justify-center px-1"
    onLayout={({nativeEvent}) => onOffsetMeasured(index, nativeEvent.layout.x)}
    onPress={() => onPress(index)}
  >
    <Text color={isSelected ? 'primary' : 'secondary'} weight={isSelected ? 'semibold' : 'normal'}>
      {label}
    </Text>
    {isSelected && (
      <View className="absolute inset-x-0 bottom-0 h-[3px] rounded-t-sm bg-brand-tr-green-a11y" />
    )}
  </Pressable>
));
