import useSWR from 'swr';
import {unwrapResponse} from '@/api/unwrapResponse';
import {getV1JourneysById} from '@/api/apiV2';
import type {Locale} from '@/core/configs/configsSlice';
import {useErrorSinceMount} from '@/core/hooks/useErrorSinceMount';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {useHasIdToken, useUserId} from '@/core/useAuth';
import {useIntl} from '@/i18n/IntlProvider';
import {JOURNEY_CACHE_KEY} from './cacheKeys';

/** The journey with the user's own reactions, which `useGetJourneyByPermalink` doesn't return. */
export function useGetJourneyById(id?: string) {
  const {locale} = useIntl();
  const userId = useUserId();
  const hasIdToken = useHasIdToken();
  const {data, isLoading, error, mutate} = useSWR(
    id && hasIdToken ? ([JOURNEY_CACHE_KEY, id, locale, userId] as const) : null,
    ([, wanted, language]) => fetchJourney(wanted, language),
  );
  return {
    journey: data ?? undefined,
    isLoading,
    error: useErrorSinceMount(error),
    mutate: useStableCallback(() => mutate()),
  };
}

export const fetchJourney = (id: string, locale: Locale) =>
  unwrapResponse(getV1JourneysById({path: {id}, headers: {'Accept-Language': locale}}));
