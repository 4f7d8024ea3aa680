import {useEffect, useRef, useState} from 'react';
import type {FlatList, NativeScrollEvent, NativeSyntheticEvent} from 'react-native';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import type {RowHeights} from '@/ui/rows/CardList';
import {useLastSharedFavorite} from './useLastSharedFavorite';

type ListViewOptions = {
  /** Scroll offset from which the header shows the list's name. */
  titleAfter: number;
  startsWithMap?: boolean;
};

/** The cards must be laid out before the list can scroll. */
const SCROLL_DELAY_MS = 50;

/**
 * Whether a list shows its cards or its map. After the map, the cards return to their old scroll
 * position, even if the traveller left the list in between.
 */
export function useListView(
  slug: string | undefined,
  {titleAfter, startsWithMap = false}: ListViewOptions,
) {
  const [mapIsActive, setMapIsActive] = useState(startsWithMap);
  const [showTitle, setShowTitle] = useState(false);
  const {data, mutate} = useLastSharedFavorite(slug);
  const cards = useRef<FlatList>(null);
  const [rowHeights] = useState<RowHeights>(data.rowHeights ?? []);
  const offset = useRef(0);

  const restoreScrollPosition = useStableCallback(() => {
    const {wasMapActive, scrollPosition} = data;
    if (!wasMapActive || !scrollPosition) return undefined;
    mutate((known) => ({...known, wasMapActive: false}));
    const timer = setTimeout(
      () => cards.current?.scrollToOffset({offset: scrollPosition, animated: false}),
      SCROLL_DELAY_MS,
    );
    return () => clearTimeout(timer);
  });
  useEffect(
    () => (mapIsActive ? undefined : restoreScrollPosition()),
    [mapIsActive, restoreScrollPosition],
  );

  return {
    mapIsActive,
    showTitle,
    cards,
    rowHeights,
    showMap: (isActive: boolean) => {
      const scrollPosition = offset.current;
      if (isActive && scrollPosition > 0) {
        mutate((known) => ({...known, scrollPosition, rowHeights, wasMapActive: true}));
      }
      setMapIsActive(isActive);
    },
    onScroll: ({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>) => {
      offset.current = nativeEvent.contentOffset.y;
      setShowTitle(offset.current > titleAfter);
    },
  };
}
