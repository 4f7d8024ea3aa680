import {useEffect, useRef, useState} from 'react';
import type {FlatList} from 'react-native';
import type {ReviewResponse} from '@/api/apiV2/types.gen';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {cardList} from '@/ui/rows/cardList';

/** Takes the list to the chosen review. Spread the second part over the `FlatList`. */
export function useChosenReview(reviews: readonly ReviewResponse[] = [], chosen = 0) {
  const list = useRef<FlatList<ReviewResponse>>(null);
  const [rows, setRows] = useState<number>(cardList.initialNumToRender);
  const goTo = useStableCallback((index: number) => {
    // The list throws for a row beyond its end, and offline it can be shorter.
    if (index < reviews.length) list.current?.scrollToIndex({index, animated: true});
  });
  useEffect(() => {
    if (chosen > 0) goTo(chosen);
  }, [reviews, chosen, goTo]);

  return {
    ref: list,
    initialNumToRender: rows,
    /** The list knows only the places of rows it has laid out, so it lays out all up to this one first. */
    onScrollToIndexFailed: ({index}: {index: number}) => {
      setRows(index + 1);
      list.current?.scrollToOffset({offset: 0, animated: true});
      setTimeout(() => goTo(index), RETRY_AFTER);
    },
  };
}

/** In ms. */
const RETRY_AFTER = 500;
