import {useRef} from 'react';
import useSWR, {useSWRConfig} from 'swr';
import useSWRImmutable from 'swr/immutable';
import {unwrapResponse, ServiceError} from '@/api/unwrapResponse';
import {getV1LocationsReviews, postV1Review} from '@/api/apiV2';
import type {PostReview} from '@/api/apiV2/types.gen';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {log} from '@/core/log';
import {NetworkMode} from '@/core/network/networkSlice';
import {useNetworkInfo} from '@/core/network/useNetworkInfo';
import {useDispatch} from '@/core/store/hooks';
import {useHasIdToken} from '@/core/useAuth';
import {useIsLoadingWithTimeout} from '@/core/useIsLoadingWithTimeout';
import {useIntl} from '@/i18n/IntlProvider';
import {getPoiById} from '@/offline/getPoiById';
import {pois} from '../records/pois';
import {reviewMetadata} from './reviewMetadata';
import {reset as resetPages} from './reviews';
import {toReviewsResponse} from './toReviewsResponse';
import {isPoiV1Key} from '../records/useLocationBySitecode';

/** The `code` of a refused review. Its `message` is the date of the user's previous review. */
export const KNOWN_ERROR_TYPES = {reviewLimitReached: 6002} as const;

/** The date of the user's previous review, if the service refused a new one because of it. */
export const getLastReviewDate = (failure: unknown) => {
  const reason = failure instanceof ServiceError ? failure.reason : undefined;
  return reason?.code === KNOWN_ERROR_TYPES.reviewLimitReached ? reason.message : undefined;
};

const PATH = '/v1/locations/reviews';
/** How long the service needs to add a new review to its lists. */
const INDEXING_DELAY_MS = 3000;
const DAY_IN_MS = 86_400_000;

type NewReview = Omit<PostReview, 'locale'> & {locale?: string};

/** All reviews of a site, from its service or from the phone, and how to add one. */
export function useLocationReviews({poiId}: {poiId?: string}) {
  const {mode} = useNetworkInfo();
  const {locale} = useIntl();
  const hasIdToken = useHasIdToken();
  const headers = {'Accept-Language': locale};
  const {mutate} = useSWRConfig();
  const dispatch = useDispatch();

  // After a browser reload the screen mounts before the token is there. Requests need the token.
  const isWaiting = useIsLoadingWithTimeout(!hasIdToken);
  const loadsOnline = !!poiId && mode === NetworkMode.ONLINE;
  const online = useSWRImmutable(
    loadsOnline && !isWaiting ? [PATH, poiId, hasIdToken, locale] : null,
    () =>
      unwrapResponse(
        getV1LocationsReviews({query: {poi_id: poiId!}, headers}),
        `Error fetching the reviews of ${poiId}`,
      ),
    {shouldRetryOnError: false},
  );
  const offline = useSWR(
    poiId && mode === NetworkMode.OFFLINE ? (['offline-reviews', poiId] as const) : null,
    ([, id]) => readStoredReviews(id),
    {shouldRetryOnError: false},
  );
  const {data, isLoading, error, ...list} = mode === NetworkMode.OFFLINE ? offline : online;
  const firstFailureAt = useRef<number>(undefined);

  return {
    reviews: data?.reviews,
    metaData: data?.metaData,
    isLoading: isLoading || (loadsOnline && isWaiting),
    error: error as Error | undefined,
    refetch: () => void list.mutate(),
    /** Resolves when the lists contain the review. Rejects with the service's error. */
    submitReview: useStableCallback(async (review: NewReview) => {
      if (mode === NetworkMode.OFFLINE) throw new Error('Nothing can be posted without a network');
      const posted = await postReview({...review, locale: review.locale || locale}, headers).catch(
        (failure: unknown) => {
          const lastReview = getLastReviewDate(failure);
          if (!lastReview) firstFailureAt.current ??= Date.now();
          // The previous attempt posted the review, only the response was lost.
          else if (isOnOrAfter(lastReview, firstFailureAt.current)) return undefined;
          throw failure;
        },
      );
      await new Promise((resolve) => setTimeout(resolve, INDEXING_DELAY_MS));
      const isKeyOfSite = (key: unknown) =>
        Array.isArray(key) && key[0] === PATH && key[1] === String(review.poiId);
      // Clears all cached lists. Those that aren't on screen are refetched when needed.
      await mutate(isKeyOfSite, undefined, {revalidate: false});
      // The stars and the count of the site have changed, too.
      for (const record of [pois, reviewMetadata]) dispatch(record.removeById(review.poiId));
      dispatch(resetPages());
      await Promise.all([mutate(isKeyOfSite), mutate(isPoiV1Key(review.poiId))]);
      return posted;
    }),
  };
}

/** A whole day of tolerance, because the service returns a date without a time. */
const isOnOrAfter = (day: string, time = NaN) => Date.parse(day) > time - DAY_IN_MS;

async function postReview(body: PostReview, headers: Record<string, string>) {
  try {
    return await unwrapResponse(postV1Review({body, headers}), 'Error posting a review');
  } catch (error) {
    log.error('error', error);
    throw error;
  }
}

async function readStoredReviews(poiId: string) {
  try {
    return toReviewsResponse(await getPoiById(poiId.includes('poi-') ? poiId : `poi-${poiId}`));
  } catch (error) {
    log.error('Error fetching POI:', error);
    throw error;
  }
}
