import {NetworkMode} from '@/core/network/networkSlice';
import {useNetworkInfo} from '@/core/network/useNetworkInfo';
import {useSelector} from '@/core/store/hooks';
import {useRequestIfMissing} from '@/core/store/useRequestIfMissing';
import type {Entity, PagingOptions} from '../paging/pages';
import {fetchById, getReviewById, reviewPages} from './reviews';

/** One page: [reviews, number of pages, isLoading, error]. */
function useReviewsByEntityId(id: number | undefined, entity: Entity, options?: PagingOptions) {
  const {page, pageCount, isLoading, error} = reviewPages.usePage(entity, id, options);
  return [page, pageCount, isLoading, error] as const;
}

/** For endless lists: all that was loaded up to the page. */
function usePagedReviewsByEntityId(
  id: number | undefined,
  entity: Entity,
  options?: PagingOptions,
) {
  const {listUpToPage, pageCount, isLoading, error} = reviewPages.usePage(entity, id, options);
  return [listUpToPage, pageCount, isLoading, error] as const;
}

/** The same for a site. Offline it returns only one page. */
export function usePagedReviewsByPoiIdNativeApp(
  id: number | undefined,
  entity: Entity = 'pois',
  options?: PagingOptions,
) {
  const isOnline = useNetworkInfo().mode === NetworkMode.ONLINE;
  const list = usePagedReviewsByEntityId(isOnline ? id : undefined, 'pois', options);
  const page = useReviewsByEntityId(isOnline ? undefined : id, entity, options);
  return isOnline ? list : page;
}

/** @unused so far: screens read a host's reply with `useReviewsReply`. */
export function useReviewById(id: string | undefined) {
  const review = useSelector((state) => getReviewById(state, {id}), [id]);
  return useRequestIfMissing(review, {
    isMissing: !!id && !review,
    request: () => fetchById(id as string),
    dependencies: [id],
  });
}
