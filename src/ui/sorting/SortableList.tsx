import type {ReactNode} from 'react';
import type {ScrollView} from 'react-native';
import type {AnimatedRef} from 'react-native-reanimated';
import Sortable from 'react-native-sortables';

type Props<Item> = {
  items: Item[];
  keyOf: (item: Item) => string;
  gap?: number;
  /** Of the page around the list, which goes along while a row is dragged to its edge. */
  scroll: AnimatedRef<ScrollView>;
  /** How much of the page's top lies below a header. */
  coveredTop?: number;
  /** So near to an end of the page a dragged row begins to scroll it. */
  edge?: number;
  renderItem: (item: Item) => ReactNode;
  /** Also after a drop at the same place. */
  onDrop: (movedKey: string, keys: string[]) => void;
};

/**
 * Rows that are moved by their `DragHandle`. One in a `FixedRow` keeps its index, not its neighbours:
 * where rows belong to groups, build the items from the groups after each drop.
 */
export const SortableList = <Item,>({
  items,
  keyOf,
  gap = 12,
  scroll,
  coveredTop = 0,
  edge = 75,
  renderItem,
  onDrop,
}: Props<Item>) => (
  <Sortable.Grid
    columns={1}
    rowGap={gap}
    data={items}
    keyExtractor={keyOf}
    customHandle
    // The handle is for nothing else, so it needs no long press to tell.
    dragActivationDelay={0}
    // However far a quick finger has come by then.
    dragActivationFailOffset={1000}
    overDrag="vertical"
    activeItemScale={1.03}
    inactiveItemOpacity={1}
    scrollableRef={scroll}
    autoScrollActivationOffset={[coveredTop + edge, edge]}
    renderItem={({item}) => <>{renderItem(item)}</>}
    onDragEnd={({key, indexToKey}) => onDrop(key, indexToKey)}
  />
);
