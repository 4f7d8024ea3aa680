import useSWR from 'swr';
import {unwrapResponse} from '@/api/unwrapResponse';
import {getV1JourneysPermalink} from '@/api/apiV2';
import {useErrorSinceMount} from '@/core/hooks/useErrorSinceMount';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {useIntl} from '@/i18n/IntlProvider';
import {JOURNEY_PERMALINK_CACHE_KEY} from './cacheKeys';

/**
 * The journey with a permalink such as "anna/journeys/along-the-loire-12". The response is the same
 * for all users. While another journey loads, this still returns the previous one.
 */
export function useGetJourneyByPermalink(permalink?: string) {
  const {locale} = useIntl();
  const {data, isLoading, error, mutate} = useSWR(
    permalink ? ([JOURNEY_PERMALINK_CACHE_KEY, permalink, locale] as const) : null,
    ([, wanted, language]) =>
      unwrapResponse(
        getV1JourneysPermalink({
          query: {permalink: wanted},
          headers: {'Accept-Language': language},
        }),
      ),
    {dedupingInterval: 10_000, keepPreviousData: true},
  );
  return {
    journey: data ?? undefined,
    isLoading,
    error: useErrorSinceMount(error),
    mutate: useStableCallback(() => mutate()),
  };
}
