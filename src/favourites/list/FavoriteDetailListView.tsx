import type {ReactElement, Ref} from 'react';
import {ActivityIndicator, type FlatList, type FlatListProps} from 'react-native';
import type {LocationDetailed} from '@/api/search/types.gen';
import {DetailPageContainerSource} from '@/locations/cards/detailPageSource';
import {FoundLocationCard} from '@/locations/cards/FoundLocationCard';
import {CardList, type RowHeights} from '@/ui/rows/CardList';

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
  ...rest
}: Props) => (
  <CardList
    {...rest}
    data={locations}
    renderCard={(item) => (
      <FoundLocationCard
        location={item}
        distanceInMeters={item.metaData?.distance}
        source={DetailPageContainerSource.favoritesList}
        onPress={onLocationPressed && (() => onLocationPressed(item))}
      />
    )}
    ListHeaderComponent={header}
    ListHeaderComponentClassName="mb-3"
    ListEmptyComponent={isLoading ? <Spinner /> : empty}
    contentContainerClassName="grow pb-20"
  />
);

const Spinner = () => (
  <ActivityIndicator size="large" className="grow" colorClassName="accent-brand-tr-green" />
);
