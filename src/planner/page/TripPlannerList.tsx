import type {FlatListProps} from 'react-native';
import {DetailPageContainerSource} from '@/locations/cards/detailPageSource';
import {distanceBetween} from '@/locations/places/distanceBetween';
import {FoundLocationCard} from '@/locations/cards/FoundLocationCard';
import {useUserPosition} from '@/map/position';
import {EmptyResultsList} from '@/search/EmptyResultsList';
import type {SearchItem} from '@/search/searchDriver';
import {CardList} from '@/ui/rows/CardList';

type Props = {
  /** Undefined until the search has finished. */
  items?: readonly SearchItem[];
  /** The height of the bars, which cover the start of the list. */
  top: number;
  onScroll: FlatListProps<SearchItem>['onScroll'];
};

/** The sites along a trip, with their distance from the traveller. */
export function TripPlannerList({items, top, onScroll}: Props) {
  const {position} = useUserPosition();
  const here = position && {lat: position.latitude, lon: position.longitude};
  return (
    <CardList
      className="absolute inset-0 bg-white"
      contentContainerClassName="pb-1"
      contentContainerStyle={{paddingTop: top}}
      data={items}
      extraData={position}
      renderCard={(item) => (
        <FoundLocationCard
          location={item}
          distanceInMeters={here && item.location && distanceBetween(here, item.location)}
          source={DetailPageContainerSource.tripplannerList}
        />
      )}
      ListEmptyComponent={<EmptyResultsList isLoading={!items} />}
      onScroll={onScroll}
    />
  );
}
