import {useEffect, useRef} from 'react';
import {ActivityIndicator, type FlatList, type FlatListProps} from 'react-native';
import {CardList} from '@/ui/rows/CardList';
import {ListFailure} from '@/ui/rows/ListFailure';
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
  const {loadedItems, isLoading, isLoadingMore, error, sortValue, searchKey, retry} = search;
  const list = useRef<FlatList<ResultItem>>(null);
  // A new search starts at the top of the list.
  useEffect(() => list.current?.scrollToOffset({offset: 0, animated: false}), [searchKey]);

  const isSortedByRelevance = sortValue.sortBy === 'relevance';
  return (
    <CardList
      ref={list}
      {...testProperties('searchListFlatList')}
      data={loadedItems}
      renderCard={(item) => <ResultCard item={item} isSortedByRelevance={isSortedByRelevance} />}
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
          <ListFailure onRetry={retry} />
        ) : undefined
      }
      initialNumToRender={10}
      onEndReached={search.handleLoadMore}
      onEndReachedThreshold={0.2}
      onScroll={onScroll}
    />
  );
}
