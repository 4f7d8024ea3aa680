import {useSWRConfig} from 'swr';
import useSWRImmutable from 'swr/immutable';
import {unwrapResponse} from '@/api/unwrapResponse';
import {getV1ReviewsReplyByReviewId} from '@/api/apiV2';
import type {Locale} from '@/core/configs/configsSlice';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {useIsLoggedIn} from '@/core/useAuth';
import {useIntl} from '@/i18n/IntlProvider';

/** The host's reply to a review. Only travellers with an account can read replies. */
export function useReviewsReply(reviewId?: string) {
  const {locale} = useIntl();
  const isLoggedIn = useIsLoggedIn();
  const {data, isLoading, error} = useSWRImmutable(
    reviewId && isLoggedIn ? toKey(reviewId, locale) : null,
    fetchReply,
    {shouldRetryOnError: false},
  );
  return {reply: data, isLoading, error: error as Error | undefined};
}

/** Returns a function that preloads replies for `useReviewsReply`. It never rejects. */
export function usePreloadReplies() {
  const {locale} = useIntl();
  const isLoggedIn = useIsLoggedIn();
  const {mutate} = useSWRConfig();
  return useStableCallback(async (reviewIds: readonly string[]) => {
    if (!isLoggedIn) return;
    const load = async (id: string) => {
      const key = toKey(id, locale);
      await mutate<Reply>(key, (known) => known ?? fetchReply(key), {revalidate: false});
    };
    await Promise.allSettled(reviewIds.map(load));
  });
}

const toKey = (reviewId: string, locale: Locale) =>
  ['/v1/reviews/reply/{reviewId}', reviewId, locale] as const;
type Key = ReturnType<typeof toKey>;

/** Shares one request if a row and `usePreloadReplies` need the same reply at the same time. */
function fetchReply(key: Key) {
  const name = key.join();
  const reply =
    pendingRequests.get(name) ?? requestReply(key).finally(() => pendingRequests.delete(name));
  pendingRequests.set(name, reply);
  return reply;
}

const requestReply = ([, reviewId, locale]: Key) =>
  unwrapResponse(
    getV1ReviewsReplyByReviewId({path: {reviewId}, headers: {'Accept-Language': locale}}),
    `Error fetching review with ID ${reviewId}`,
  );

type Reply = Awaited<ReturnType<typeof requestReply>>;
const pendingRequests = new Map<string, Promise<Reply>>();
