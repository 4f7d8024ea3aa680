import {useEffect, useRef, useState} from 'react';
import type {FlatList, View} from 'react-native';
import type {ReviewResponse} from '@/api/apiV2/types.gen';
import {cardListProps} from '@/ui/rows/cardListProps';
import {usePreloadReplies} from './useReviewsReply';

/**
 * Scrolls a list to the chosen review. Spread `list` over the `FlatList`; `header` and `row` are
 * refs for its header and for the chosen row.
 */
export function useScrollToReview(reviews: readonly ReviewResponse[] = [], selectedIndex = 0) {
  const ref = useRef<FlatList<ReviewResponse>>(null);
  const header = useRef<View>(null);
  const row = useRef<View>(null);
  const [initialNumToRender, setInitialNumToRender] = useState<number>(
    cardListProps.initialNumToRender,
  );
  const preloadReplies = usePreloadReplies();

  useEffect(() => {
    // Offline the list can be shorter than the one in which the choice was made.
    if (!selectedIndex || selectedIndex >= reviews.length) return undefined;
    let isWaitingForReplies = true;
    let timer: ReturnType<typeof setTimeout>;
    let lastOffset: number | undefined;
    // Rows above may still grow, so scroll again until the row's position no longer changes.
    const scrollToRow = () => {
      timer = setTimeout(scrollToRow, SCROLL_INTERVAL_MS);
      measureOffset(row.current, header.current, (offset) => {
        if (offset === lastOffset) return clearTimeout(timer);
        lastOffset = offset;
        return ref.current?.scrollToOffset({offset, animated: true});
      });
    };
    // The row's position is final once all rows above it are laid out, including the hosts'
    // replies. It can only scroll to the top if enough rows are rendered below it.
    const renderRows = () => {
      isWaitingForReplies = false;
      clearTimeout(timer);
      setInitialNumToRender(selectedIndex + cardListProps.initialNumToRender);
      timer = setTimeout(scrollToRow, SCROLL_INTERVAL_MS);
    };
    timer = setTimeout(renderRows, REPLIES_TIMEOUT_MS);
    const replyIds = reviews.slice(0, selectedIndex).flatMap(({replyId}) => replyId ?? []);
    void preloadReplies(replyIds).then(() => isWaitingForReplies && renderRows());
    return () => {
      isWaitingForReplies = false;
      clearTimeout(timer);
    };
  }, [reviews, selectedIndex, preloadReplies]);

  return {list: {ref, initialNumToRender}, header, row};
}

/** In browsers `FlatList` notices rows that grow, but not rows that move. So measure the row. */
const measureOffset = (row: View | null, header: View | null, use: (offset: number) => void) =>
  header?.measureInWindow((_x, top) => row?.measureInWindow((_left, y) => use(y - top)));

const SCROLL_INTERVAL_MS = 500;
const REPLIES_TIMEOUT_MS = 3000;
