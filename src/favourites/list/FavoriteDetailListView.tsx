import type {ReactElement, Ref} from 'react';
import {ActivityIndicator, FlatList, type FlatListProps} from 'react-native';
import type {LocationDetailed} from '@/api/search/types.gen';
import {DetailPageContainerSource} from '@/locations/cards/detailPageSource';
import {FoundLocationCard} from '@/locations/cards/FoundLocationCard';
import {cardListProps} from '@/ui/rows/cardListProps';
import {CardRow} from '@/ui/rows/CardRow';
import {getRowLayout, type RowHeights} from '@/ui/rows/rowHeights';

type Props = Pick<FlatListProps<LocationDetailed>, 'onScroll'> & {
  locations: readonly LocationDetailed[];
  isLoading: boolean;
  /** Runs after the page of a location has begun to open. */
  onLocationPressed?: (location: LocationDetailed) => void;
  /** Scrolls away with the cards. */
  header?: ReactElement;
  /** Shown instead of the cards if there are none. */
  empty?: ReactElement;
  /** Filled in by the cards, so that the list can scroll back to a position later. */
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
    {...cardListProps}
    {...rest}
    data={locations}
    keyExtractor={({id}) => id}
    getItemLayout={(_, index) => getRowLayout(rowHeights, index)}
    renderItem={({item, index}) => (
      <CardRow heights={rowHeights} index={index}>
        <FoundLocationCard
          location={item}
          distanceInMeters={item.metaData?.distance}
          source={DetailPageContainerSource.favoritesList}
          onPress={onLocationPressed && (() => onLocationPressed(item))}
        />
      </CardRow>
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
