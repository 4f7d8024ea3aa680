import useSWR from 'swr';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import type {MapRegion, MarkerId} from '@/map/mapState';
import type {RowHeights} from '@/ui/rows/CardList';

export type LastSharedFavoriteState = {
  selectedMarkerId?: MarkerId;
  zoomLevel?: number;
  region?: MapRegion;
  /** Scroll offset of the cards when the map was opened. */
  scrollPosition?: number;
  rowHeights?: RowHeights;
  /** Whether the cards still have to scroll back to `scrollPosition`. */
  wasMapActive?: boolean;
};

type Change =
  | LastSharedFavoriteState
  | ((known: LastSharedFavoriteState) => LastSharedFavoriteState);

/** How a list was last shown. `slug` is the slug of a shared list, or the id of an own one. */
export function useLastSharedFavorite(slug?: string) {
  const {data = emptyState, mutate} = useSWR<LastSharedFavoriteState>(
    ['shared-favorites-list', slug],
    null,
  );
  return {
    data,
    mutate: useStableCallback((change: Change) => {
      const next = typeof change === 'function' ? change : () => change;
      void mutate((known = emptyState) => next(known), {revalidate: false});
    }),
  };
}

const emptyState: LastSharedFavoriteState = {};
