import {useEffect, useRef} from 'react';
import {ActivityIndicator, FlatList, type FlatListProps} from 'react-native';
import {cardList} from '@/ui/rows/cardList';
import {testProperties} from '@/ui/testProperties';
import {EmptyResults} from '../EmptyResults';
import type {ResultItem} from '../results/useSearchResultsList';
import {ResultCard} from './ResultCard';
import type {useSearchList} from './useSearchList';

type Props = {
  search: ReturnType<typeof useSearchList>;
  /** How much of the list's beginning the header covers. */
  top: number;
  onScroll: FlatListProps<ResultItem>['onScroll'];
};

/** The cards of all results. */
export function ResultsList({search, top, onScroll}: Props) {
  const {loadedItems, isLoading, isLoadingMore, error, sortValue, question} = search;
  const list = useRef<FlatList<ResultItem>>(null);
  // What was deep in the last list is nowhere in the next one.
  useEffect(() => list.current?.scrollToOffset({offset: 0, animated: false}), [question]);

  const isByRelevance = sortValue.sortBy === 'relevance';
  return (
    <FlatList
      {...cardList}
      ref={list}
      {...testProperties('searchListFlatList')}
      data={loadedItems}
      keyExtractor={({id}) => id}
      renderItem={({item}) => <ResultCard item={item} isByRelevance={isByRelevance} />}
      extraData={isByRelevance}
      contentContainerClassName="gap-3 px-3 pb-4"
      contentContainerStyle={{paddingTop: top}}
      ListEmptyComponent={isLoading || !error ? <EmptyResults isLoading={isLoading} /> : undefined}
      ListFooterComponent={isLoadingMore ? Spinner : undefined}
      initialNumToRender={10}
      onEndReached={search.handleLoadMore}
      onEndReachedThreshold={0.2}
      onScroll={onScroll}
      scrollEventThrottle={16}
      showsVerticalScrollIndicator={false}
    />
  );
}

const Spinner = () => <ActivityIndicator className="py-4" colorClassName="accent-brand-tr-green" />;
