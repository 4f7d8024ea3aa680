import type {ReactElement, Ref} from 'react';
import {ActivityIndicator, FlatList, View, type FlatListProps} from 'react-native';
import type {LocationDetailed} from '@/api/search/types.gen';
import {DetailPageContainerSource} from '@/locations/detailPageSource';
import {FoundLocationCard} from '@/locations/FoundLocationCard';
import {cardList} from '@/ui/rows/cardList';
import {findRow, noteRow, type RowHeights} from './rowHeights';

type Props = Pick<FlatListProps<LocationDetailed>, 'onScroll'> & {
  locations: readonly LocationDetailed[];
  isLoading: boolean;
  /** Runs after the page of a location has begun to open. */
  onLocationPressed?: (location: LocationDetailed) => void;
  /** Scrolls away with the cards. */
  header?: ReactElement;
  /** Stands in the place of the cards when there are none. */
  empty?: ReactElement;
  /** Noted here, for the next time that these cards show. */
  rowHeights: RowHeights;
  ref?: Ref<FlatList<LocationDetailed>>;
};

/** The locations of a list as cards. */
export const FavoriteDetailListView = ({
  locations,
  isLoading,
  onLocationPressed,
  header,
  empty,
  rowHeights,
  ...rest
}: Props) => (
  <FlatList
    {...cardList}
    {...rest}
    data={locations}
    keyExtractor={({id}) => id}
    getItemLayout={(_, index) => findRow(rowHeights, index)}
    renderItem={({item, index}) => (
      <View
        className="px-3 pb-3"
        onLayout={({nativeEvent}) => noteRow(rowHeights, index, nativeEvent.layout.height)}
      >
        <FoundLocationCard
          location={item}
          distanceInMeters={item.metaData?.distance}
          source={DetailPageContainerSource.favoritesList}
          onPress={onLocationPressed && (() => onLocationPressed(item))}
        />
      </View>
    )}
    ListHeaderComponent={header}
    ListHeaderComponentClassName="mb-3"
    ListEmptyComponent={isLoading ? <Spinner /> : empty}
    contentContainerClassName="grow pb-20"
    scrollEventThrottle={16}
    showsVerticalScrollIndicator={false}
  />
);

const Spinner = () => (
  <ActivityIndicator size="large" className="grow" colorClassName="accent-brand-tr-green" />
);
