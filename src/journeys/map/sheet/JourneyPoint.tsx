import {View, type ScrollView} from 'react-native';
import type {AnimatedRef} from 'react-native-reanimated';
import {SortableList} from '@/ui/sorting/SortableList';
import type {JourneyItem} from '../../data/journeyItem';
import {JourneyPointRow, type JourneyPointActions} from './JourneyPointRow';

type Props = JourneyPointActions & {
  className?: string;
  items: readonly JourneyItem[];
  /** The scroll view around the list. It scrolls while a row is dragged to its edge. */
  scrollableRef: AnimatedRef<ScrollView>;
  onReorder: (items: JourneyItem[]) => void;
};

/** The stops in their order, which is changed by dragging. */
export const JourneyPoint = ({className, items, scrollableRef, onReorder, ...actions}: Props) => {
  const drop = (_: string, keys: string[]) => {
    const sorted = keys.flatMap((key) => items.find((item) => toKey(item) === key) ?? []);
    if (sorted.length === items.length) onReorder(sorted);
  };
  return (
    <View className={className}>
      <SortableList
        items={numbered(items)}
        keyOf={({item}) => toKey(item)}
        scroll={scrollableRef}
        autoScrollDistance={EDGE}
        onDrop={drop}
        renderItem={(row) => <JourneyPointRow {...row} {...actions} />}
      />
    </View>
  );
};

/**
 * In points. A row that is dragged this close to an edge scrolls the list. Small phones show only
 * three rows, so a larger value would scroll too early.
 */
const EDGE = 32;

const toKey = ({id, name}: JourneyItem) => id + name;

const numbered = (items: readonly JourneyItem[]) =>
  items.map((item, index) => ({item, number: index + 1}));
