import useSWRImmutable from 'swr/immutable';
import {getV1JourneysTags} from '@/api/apiV2';
import {useIntl} from '@/i18n/IntlProvider';
import {answerOf} from './answerOf';

/** All tags that a journey can have, fetched once for each language. */
export function useJourneyTags() {
  const {locale} = useIntl();
  const {data, isLoading, error} = useSWRImmutable(
    ['journey-tags', locale] as const,
    ([, language]) => answerOf(getV1JourneysTags({headers: {'Accept-Language': language}})),
  );
  return {data, isLoading, error: error as Error | undefined};
}
