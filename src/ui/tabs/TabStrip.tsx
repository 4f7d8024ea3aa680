import {useEffect, useRef, type Ref} from 'react';
import {Pressable, ScrollView, View} from 'react-native';
import {Text} from '../designSystem/Text';
import {useMouseDragScroll} from '../media/useMouseDragScroll';

type Props = {
  /** Finished texts. */
  labels: readonly string[];
  selected: number;
  /** Also for the tab that is already selected. */
  onPress: (index: number) => void;
  /** Before the first tab and after the last one, in points. */
  inset?: number;
  /** To measure where the strip sits in its page. */
  ref?: Ref<View>;
};

/** Tabs that scroll sideways when they don't fit. What they show is the page's affair. */
export function TabStrip({labels, selected, onPress, inset = 8, ref}: Props) {
  const strip = useRef<ScrollView>(null);
  const starts = useRef<number[]>([]);
  useMouseDragScroll(strip);
  const reveal = (index: number) =>
    strip.current?.scrollTo({x: (starts.current[index] ?? 0) - MARGIN});
  useEffect(() => reveal(selected), [selected]);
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
            label={label}
            isSelected={index === selected}
            onPress={() => onPress(index)}
            onStart={(start) => {
              starts.current[index] = start;
              if (index === selected) reveal(index);
            }}
          />
        ))}
      </ScrollView>
    </View>
  );
}

/** Something of the tab before the selected one stays in sight. */
const MARGIN = 48;

type TabProps = {
  label: string;
  isSelected: boolean;
  onPress: () => void;
  /** Tells where it begins in the strip. */
  onStart: (start: number) => void;
};

const Tab = ({label, isSelected, onPress, onStart}: TabProps) => (
  <Pressable
    role="tab"
    aria-selected={isSelected}
    className="min-h-12 justify-center px-1"
    onLayout={({nativeEvent}) => onStart(nativeEvent.layout.x)}
    onPress={onPress}
  >
    <Text color={isSelected ? 'primary' : 'secondary'} weight={isSelected ? 'semibold' : 'normal'}>
      {label}
    </Text>
    {isSelected && (
      <View className="absolute inset-x-0 bottom-0 h-[3px] rounded-t-sm bg-brand-tr-green-a11y" />
    )}
  </Pressable>
);
