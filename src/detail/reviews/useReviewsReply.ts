import useSWRImmutable from 'swr/immutable';
import {getV1ReviewsReplyByReviewId} from '@/api/apiV2';
import {useIsLoggedIn} from '@/core/useAuth';
import {useIntl} from '@/i18n/IntlProvider';

/** What the host answered. Only travellers with an account get to see it. */
export function useReviewsReply(reviewId?: string) {
  const {locale} = useIntl();
  const isLoggedIn = useIsLoggedIn();
  const {data, isLoading, error} = useSWRImmutable(
    reviewId && isLoggedIn ? (['/v1/reviews/reply/{reviewId}', reviewId, locale] as const) : null,
    async ([, id]) => {
      const answer = await getV1ReviewsReplyByReviewId({
        path: {reviewId: id},
        headers: {'Accept-Language': locale},
      });
      if (answer.error) throw new Error(`Error fetching review with ID ${id}`);
      return answer.data;
    },
    {shouldRetryOnError: false},
  );
  return {reply: data, isLoading, error: error as Error | undefined};
}
