import {answerOf} from '@/api/answerOf';
import {getV1MeJourneys} from '@/api/apiV2';
import type {JourneyResponse as Journey} from '@/api/apiV2/types.gen';
import {useUserId} from '@/core/useAuth';
import {useIntl} from '@/i18n/IntlProvider';
import {makeOnce} from './makeOnce';
import {fetchJourney} from './useGetJourneyById';
import {useGetMeJourneys} from './useGetMeJourneys';

type Making = {
  /** Finds the wanted journey among those that the user got since the first attempt. */
  find: (added: Journey[]) => Journey | undefined | Promise<Journey | undefined>;
  make: () => Promise<Journey>;
};

/** `makeOnce` for journeys. */
export function useMakeJourneyOnce() {
  const {locale} = useIntl();
  const userId = useUserId();
  const {myJourneys} = useGetMeJourneys().meJourneys;
  const fetchIds = async () => (await answerOf(getV1MeJourneys())).myJourneys ?? [];
  return (wanted: string, {find, make}: Making) =>
    makeOnce(`${userId}: ${wanted}`, {
      readNow: () => myJourneys ?? fetchIds(),
      findSince: async (then) => {
        const added = (await fetchIds()).filter((id) => !then.includes(id));
        return find(await Promise.all(added.map((id) => fetchJourney(id, locale))));
      },
      make,
    });
}
