import {useState} from 'react';
import {FlatList, type FlatListProps} from 'react-native';
import {DetailPageContainerSource} from '@/locations/detailPageSource';
import {distanceBetween} from '@/locations/distanceBetween';
import {FoundLocationCard} from '@/locations/FoundLocationCard';
import {useUserPosition} from '@/map/position';
import {EmptyResults} from '@/search/EmptyResults';
import type {SearchItem} from '@/search/searchDriver';
import {cardList} from '@/ui/rows/cardList';
import {CardRow} from '@/ui/rows/CardRow';
import {findRow, type RowHeights} from '@/ui/rows/rowHeights';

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
  const [rowHeights] = useState<RowHeights>([]);
  return (
    <FlatList
      {...cardList}
      className="absolute inset-0 bg-white"
      contentContainerClassName="pb-1"
      contentContainerStyle={{paddingTop: top}}
      data={items}
      extraData={position}
      keyExtractor={({id}) => id}
      getItemLayout={(_, index) => findRow(rowHeights, index)}
      renderItem={({item, index}) => (
        <CardRow heights={rowHeights} index={index}>
          <FoundLocationCard
            location={item}
            distanceInMeters={here && item.location && distanceBetween(here, item.location)}
            source={DetailPageContainerSource.tripplannerList}
          />
        </CardRow>
      )}
      ListEmptyComponent={<EmptyResults isLoading={!items} />}
      onScroll={onScroll}
      scrollEventThrottle={16}
      showsVerticalScrollIndicator={false}
    />
  );
}
