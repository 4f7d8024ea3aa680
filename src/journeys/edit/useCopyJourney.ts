import {unwrapResponse} from '@/api/unwrapResponse';
import {postV1JourneysByIdCopy} from '@/api/apiV2';
import {log} from '@/core/log';
import {useUserId} from '@/core/useAuth';
import {useIntl} from '@/i18n/IntlProvider';
import {useJourneyCaches} from '../data/journeyCaches';
import {useCreateJourneyOnce} from './useCreateJourneyOnce';
import {useMutation} from './useMutation';

const FAILED = 'Failed to copy journey';

/** Copies a journey for the user. Rejects if that fails; the caller has to show the error. */
export function useCopyJourney(id: string) {
  const {locale} = useIntl();
  const userId = useUserId();
  const {addNewJourney, refetchLists} = useJourneyCaches();
  const createOnce = useCreateJourneyOnce();
  const [copy, state] = useMutation(
    FAILED,
    async () => {
      const headers = {'Accept-Language': locale};
      const journey = await createOnce(id, {
        find: (added) => added.find(({copiedFromJourney}) => copiedFromJourney === id),
        create: () => unwrapResponse(postV1JourneysByIdCopy({path: {id}, headers})),
      });
      addNewJourney(journey?.id, userId);
      return journey ?? null;
    },
    {onFailure: (failure) => log.error(FAILED, failure), refetch: () => refetchLists()},
  );
  const copyJourney = async () => {
    const journey = await copy();
    if (journey === undefined) throw new Error(FAILED);
    return journey;
  };
  return {copyJourney, ...state};
}
