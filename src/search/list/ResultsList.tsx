import {useEffect, useRef, useState} from 'react';
import {ActivityIndicator, FlatList, type FlatListProps} from 'react-native';
import {cardListProps} from '@/ui/rows/cardListProps';
import {CardRow} from '@/ui/rows/CardRow';
import {ListFailure} from '@/ui/rows/ListFailure';
import {getRowLayout, type RowHeights} from '@/ui/rows/rowHeights';
import {testProperties} from '@/ui/testProperties';
import {EmptyResultsList} from '../EmptyResultsList';
import type {ResultItem} from '../results/useSearchResultsList';
import {ResultCard} from './ResultCard';
import type {useSearchList} from './useSearchList';

type Props = {
  search: ReturnType<typeof useSearchList>;
  /** The height of the header, which covers the top of the list. */
  top: number;
  onScroll: FlatListProps<ResultItem>['onScroll'];
};

/** The cards of all results. */
export function ResultsList({search, top, onScroll}: Props) {
  const {loadedItems, isLoading, isLoadingMore, error, sortValue, searchKey, refetch} = search;
  const list = useRef<FlatList<ResultItem>>(null);
  const [rowHeights] = useState<RowHeights>([]);
  // A new search starts at the top of the list.
  useEffect(() => list.current?.scrollToOffset({offset: 0, animated: false}), [searchKey]);

  const isSortedByRelevance = sortValue.sortBy === 'relevance';
  return (
    <FlatList
      {...cardListProps}
      ref={list}
      {...testProperties('searchListFlatList')}
      data={loadedItems}
      keyExtractor={({id}) => id}
      getItemLayout={(_, index) => getRowLayout(rowHeights, index)}
      renderItem={({item, index}) => (
        <CardRow heights={rowHeights} index={index}>
          <ResultCard item={item} isSortedByRelevance={isSortedByRelevance} />
        </CardRow>
      )}
      extraData={isSortedByRelevance}
      contentContainerClassName="pb-1"
      contentContainerStyle={{paddingTop: top}}
      ListEmptyComponent={
        isLoading || !error ? <EmptyResultsList isLoading={isLoading} /> : undefined
      }
      ListFooterComponent={
        isLoadingMore ? (
          <ActivityIndicator className="py-4" colorClassName="accent-brand-tr-green" />
        ) : search.hasNextPageFailed ? (
          <ListFailure onRetry={refetch} />
        ) : undefined
      }
      initialNumToRender={10}
      onEndReached={search.handleLoadMore}
      onEndReachedThreshold={0.2}
      onScroll={onScroll}
      scrollEventThrottle={16}
      showsVerticalScrollIndicator={false}
    />
  );
}
