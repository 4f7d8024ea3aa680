import {useState, type ReactElement, type Ref} from 'react';
import {FlatList, View, type FlatListProps} from 'react-native';
import {cardListProps} from './cardListProps';
import {getRowLayout, saveRowHeight, type RowHeights} from './rowHeights';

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
          onLayout={({nativeEvent}) => saveRowHeight(heights, index, nativeEvent.layout.height)}
        >
          {renderCard(item)}
        </View>
      )}
    />
  );
}
