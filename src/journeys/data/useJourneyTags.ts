import useSWRImmutable from 'swr/immutable';
import {unwrapResponse} from '@/api/unwrapResponse';
import {getV1JourneysTags} from '@/api/apiV2';
import {useHasIdToken} from '@/core/useAuth';
import {useIntl} from '@/i18n/IntlProvider';

/** All tags that a journey can have, fetched once for each language. */
export function useJourneyTags() {
  const {locale} = useIntl();
  // Without a token the service refuses the request, and SWR waits for seconds before it retries.
  const hasIdToken = useHasIdToken();
  const {data, isLoading, error, mutate} = useSWRImmutable(
    hasIdToken ? (['journey-tags', locale] as const) : null,
    ([, language]) => unwrapResponse(getV1JourneysTags({headers: {'Accept-Language': language}})),
  );
  return {
    data,
    isLoading,
    error: error as Error | undefined,
    retry: () => void mutate(undefined),
  };
}
