import {useState, type ReactElement, type Ref} from 'react';
import {FlatList, View, type FlatListProps} from 'react-native';
import {cardListProps} from './cardListProps';

/**
 * The measured height of each row of cards, including the gap below it. With these heights, a long
 * list can open in the middle, even if a large font size makes some cards higher. Without them, the
 * list underestimates rows that were never rendered, and may stay empty after a long jump.
 */
export type RowHeights = (number | undefined)[];

type Props<Item> = Omit<FlatListProps<Item>, 'renderItem' | 'keyExtractor' | 'getItemLayout'> & {
  renderCard: (item: Item) => ReactElement;
  /** Receives the measured heights. Pass it if the list opens again at its last scroll position. */
  rowHeights?: RowHeights;
  ref?: Ref<FlatList<Item>>;
};

/** A long list of cards, such as sites. */
export function CardList<Item extends {id: string}>({
  renderCard,
  rowHeights,
  ...rest
}: Props<Item>) {
  const [ownRowHeights] = useState<RowHeights>([]);
  const heights = rowHeights ?? ownRowHeights;
  return (
    <FlatList
      {...cardListProps}
      scrollEventThrottle={16}
      showsVerticalScrollIndicator={false}
      {...rest}
      keyExtractor={({id}) => id}
      getItemLayout={(_, index) => getRowLayout(heights, index)}
      renderItem={({item, index}) => (
        <View
          className="px-3 pb-3"
          onLayout={({nativeEvent: {layout}}) => {
            // Browsers report a height of 0 while another screen covers the list.
            if (layout.height) heights[index] = layout.height;
          }}
        >
          {renderCard(item)}
        </View>
      )}
    />
  );
}

/** Height of a card at the normal font size, including the gap below it. */
const DEFAULT_HEIGHT = 148;

/** Position and height of a row. `DEFAULT_HEIGHT` stands for unmeasured rows. */
function getRowLayout(heights: RowHeights, index: number) {
  let offset = 0;
  for (let above = 0; above < index; above++) offset += heights[above] ?? DEFAULT_HEIGHT;
  return {index, offset, length: heights[index] ?? DEFAULT_HEIGHT};
}
