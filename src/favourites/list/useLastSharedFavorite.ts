import useSWR from 'swr';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import type {MapRegion, MarkerId} from '@/map/mapState';
import type {RowHeights} from '@/ui/rows/rowHeights';

export type LastSharedFavoriteState = {
  selectedMarkerId?: MarkerId;
  zoomLevel?: number;
  region?: MapRegion;
  /** How far down the cards were when the map took their place. */
  scrollPosition?: number;
  rowHeights?: RowHeights;
  /** The map was opened from there, and the cards haven't been seen since. */
  wasMapActive?: boolean;
};

type Change =
  | LastSharedFavoriteState
  | ((known: LastSharedFavoriteState) => LastSharedFavoriteState);

/** How a list was last looked at. Shared lists go by their slug, own ones by their id. */
export function useLastSharedFavorite(slug?: string) {
  const {data = nothing, mutate} = useSWR<LastSharedFavoriteState>(
    ['shared-favorites-list', slug],
    null,
  );
  return {
    data,
    mutate: useStableCallback((change: Change) => {
      const next = typeof change === 'function' ? change : () => change;
      void mutate((known = nothing) => next(known), {revalidate: false});
    }),
  };
}

const nothing: LastSharedFavoriteState = {};
