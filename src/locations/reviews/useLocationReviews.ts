import {useRef} from 'react';
import useSWR from 'swr';
import useSWRImmutable from 'swr/immutable';
import {unwrapResponse, ServiceError} from '@/api/unwrapResponse';
import {getV1LocationsReviews} from '@/api/apiV2';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {log} from '@/core/log';
import {NetworkMode} from '@/core/network/networkSlice';
import {useNetworkInfo} from '@/core/network/useNetworkInfo';
import {useHasIdToken} from '@/core/useAuth';
import {useIsTokenLoading} from '@/core/useIsTokenLoading';
import {useIntl} from '@/i18n/IntlProvider';
import {getPoiById} from '@/offline/getPoiById';
import {useRefetchSite} from '../records/useRefetchSite';
import {postReview, type NewReview} from './postReview';
import {toReviewsResponse} from './toReviewsResponse';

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

/** All reviews of a site, from its service or from the phone, and how to add one. */
export function useLocationReviews({poiId}: {poiId?: string}) {
  const {mode} = useNetworkInfo();
  const {locale} = useIntl();
  const hasIdToken = useHasIdToken();
  const headers = {'Accept-Language': locale};
  const refetchSite = useRefetchSite();

  const isWaiting = useIsTokenLoading();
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
    retry: () => void list.mutate(),
    /** Resolves when the lists contain the review. Rejects with the service's error. */
    submitReview: useStableCallback(async (review: NewReview) => {
      if (mode === NetworkMode.OFFLINE) throw new Error('Nothing can be posted without a network');
      const posted = await postReview(review, locale).catch((failure: unknown) => {
        log.error('error', failure);
        const lastReview = getLastReviewDate(failure);
        if (!lastReview) firstFailureAt.current ??= Date.now();
        // The previous attempt posted the review, only the response was lost.
        else if (isOnOrAfter(lastReview, firstFailureAt.current)) return undefined;
        throw failure;
      });
      await new Promise((resolve) => setTimeout(resolve, INDEXING_DELAY_MS));
      await refetchSite(review.poiId);
      return posted;
    }),
  };
}

/** A whole day of tolerance, because the service returns a date without a time. */
const isOnOrAfter = (day: string, time = NaN) => Date.parse(day) > time - DAY_IN_MS;

async function readStoredReviews(poiId: string) {
  try {
    return toReviewsResponse(await getPoiById(poiId.includes('poi-') ? poiId : `poi-${poiId}`));
  } catch (error) {
    log.error('Error fetching POI:', error);
    throw error;
  }
}
