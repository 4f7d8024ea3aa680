import {useEffect, useRef, useState} from 'react';
import type {FlatList, View} from 'react-native';
import type {ReviewResponse} from '@/api/apiV2/types.gen';
import {cardList} from '@/ui/rows/cardList';
import {useLoadReplies} from './useReviewsReply';

/**
 * Scrolls a list to the chosen review. Spread `list` over the `FlatList`; `header` and `row` are
 * refs for its header and for the chosen row.
 */
export function useChosenReview(reviews: readonly ReviewResponse[] = [], chosen = 0) {
  const ref = useRef<FlatList<ReviewResponse>>(null);
  const header = useRef<View>(null);
  const row = useRef<View>(null);
  const [initialNumToRender, setRows] = useState<number>(cardList.initialNumToRender);
  const loadReplies = useLoadReplies();

  useEffect(() => {
    // Offline the list can be shorter than the one in which the choice was made.
    if (!chosen || chosen >= reviews.length) return undefined;
    let isWaiting = true;
    let timer: ReturnType<typeof setTimeout>;
    let reached: number | undefined;
    // Rows above may still grow, so scroll again until the row's position no longer changes.
    const goThere = () => {
      timer = setTimeout(goThere, PAUSE);
      findPlace(row.current, header.current, (offset) => {
        if (offset === reached) return clearTimeout(timer);
        reached = offset;
        return ref.current?.scrollToOffset({offset, animated: true});
      });
    };
    // The row's position is final once all rows above it are laid out, including the hosts'
    // replies. It can only scroll to the top if enough rows are rendered below it.
    const layOut = () => {
      isWaiting = false;
      clearTimeout(timer);
      setRows(chosen + cardList.initialNumToRender);
      timer = setTimeout(goThere, PAUSE);
    };
    timer = setTimeout(layOut, LONGEST_WAIT);
    const above = reviews.slice(0, chosen).flatMap(({replyId}) => replyId ?? []);
    void loadReplies(above).then(() => isWaiting && layOut());
    return () => {
      isWaiting = false;
      clearTimeout(timer);
    };
  }, [reviews, chosen, loadReplies]);

  return {list: {ref, initialNumToRender}, header, row};
}

/** In browsers `FlatList` notices rows that grow, but not rows that move. So measure the row. */
const findPlace = (row: View | null, header: View | null, use: (offset: number) => void) =>
  header?.measureInWindow((_x, top) => row?.measureInWindow((_left, y) => use(y - top)));

/** Both in ms. */
const PAUSE = 500;
const LONGEST_WAIT = 3000;
