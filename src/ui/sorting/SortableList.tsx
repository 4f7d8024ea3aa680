import type {ReactNode} from 'react';
import type {ScrollView} from 'react-native';
import type {AnimatedRef} from 'react-native-reanimated';
import Sortable from 'react-native-sortables';
import {moveByOne, RowKeyContext, RowMovesContext, type RowMoves} from './rowMoves';

type Props<Item> = {
  items: Item[];
  keyOf: (item: Item) => string;
  gap?: number;
  /** Ref of the page's scroll view, which scrolls when a row is dragged to its edge. */
  scroll: AnimatedRef<ScrollView>;
  /** Height of the header that covers the top of the page. */
  coveredTop?: number;
  /** How near to the top or the bottom of the page a dragged row starts to scroll it. */
  autoScrollDistance?: number;
  /** Identifies the place of a row, so that one step leads past headings into the next group. Default: the index. */
  getPlaceId?: (key: string, keys: readonly string[]) => string | number;
  renderItem: (item: Item) => ReactNode;
  /** Also called after a drop at the same place. */
  onDrop: (movedKey: string, keys: string[]) => void;
};

/**
 * Rows that are moved by their `DragHandle`. A `FixedRow` keeps its index, but not its neighbours.
 * So if rows belong to groups, build `items` from the groups again after each drop.
 */
export const SortableList = <Item,>({
  items,
  keyOf,
  gap = 12,
  scroll,
  coveredTop = 0,
  autoScrollDistance = 75,
  getPlaceId = (key, keys) => keys.indexOf(key),
  renderItem,
  onDrop,
}: Props<Item>) => {
  const keys = items.map(keyOf);
  const move: RowMoves['move'] = (key, by) => {
    const moved = moveByOne(keys, key, by, getPlaceId);
    if (moved) onDrop(key, moved);
  };
  return (
    <RowMovesContext value={{keys, move}}>
      <Sortable.Grid
        columns={1}
        rowGap={gap}
        data={items}
        keyExtractor={keyOf}
        customHandle
        // No long press is needed, because the handle does nothing else.
        dragActivationDelay={0}
        // A fast finger may move far before the drag starts. That must not cancel the drag.
        dragActivationFailOffset={1000}
        overDrag="vertical"
        activeItemScale={1.03}
        inactiveItemOpacity={1}
        scrollableRef={scroll}
        autoScrollActivationOffset={[coveredTop + autoScrollDistance, autoScrollDistance]}
        renderItem={({item}) => (
          <RowKeyContext value={keyOf(item)}>{renderItem(item)}</RowKeyContext>
        )}
        onDragEnd={({key, indexToKey}) => onDrop(key, indexToKey)}
      />
    </RowMovesContext>
  );
};
