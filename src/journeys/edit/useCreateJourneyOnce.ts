import {unwrapResponse} from '@/api/unwrapResponse';
import {getV1MeJourneys} from '@/api/apiV2';
import type {JourneyResponse as Journey} from '@/api/apiV2/types.gen';
import {createOnce} from '@/core/createOnce';
import {useUserId} from '@/core/useAuth';
import {useIntl} from '@/i18n/IntlProvider';
import {fetchJourney} from '../data/useGetJourneyById';
import {useGetMeJourneys} from '../data/useGetMeJourneys';

type Options = {
  /** Finds the wanted journey among those that the user got since the first attempt. */
  find: (added: Journey[]) => Journey | undefined | Promise<Journey | undefined>;
  create: () => Promise<Journey>;
};

/** `createOnce` for journeys. */
export function useCreateJourneyOnce() {
  const {locale} = useIntl();
  const userId = useUserId();
  const {myJourneys} = useGetMeJourneys().meJourneys;
  const fetchIds = async () => (await unwrapResponse(getV1MeJourneys())).myJourneys ?? [];
  return (key: string, {find, create}: Options) =>
    createOnce(`${userId}: ${key}`, {
      readState: () => myJourneys ?? fetchIds(),
      findCreatedSince: async (idsBefore) => {
        const added = (await fetchIds()).filter((id) => !idsBefore.includes(id));
        return find(await Promise.all(added.map((id) => fetchJourney(id, locale))));
      },
      create,
    });
}
