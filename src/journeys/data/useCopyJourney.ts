import {unwrapResponse, isRejectedByService} from '@/api/unwrapResponse';
import {postV1JourneysByIdCopy} from '@/api/apiV2';
import {useRequestState} from '@/core/hooks/useRequestState';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {log} from '@/core/log';
import {useUserId} from '@/core/useAuth';
import {useIntl} from '@/i18n/IntlProvider';
import {useJourneyCaches} from './journeyCaches';
import {useCreateJourneyOnce} from './useCreateJourneyOnce';

const FAILED = 'Failed to copy journey';

/** Copies a journey for the user. Rejects if that fails; the caller has to show the error. */
export function useCopyJourney(id: string) {
  const {locale} = useIntl();
  const userId = useUserId();
  const {addNewJourney, refetchLists} = useJourneyCaches();
  const createOnce = useCreateJourneyOnce();
  const [isLoading, error, {doSetLoading, doSetError}] = useRequestState();

  const copyJourney = useStableCallback(async () => {
    doSetLoading(true);
    try {
      const headers = {'Accept-Language': locale};
      const copy = await createOnce(id, {
        find: (added) => added.find(({copiedFromJourney}) => copiedFromJourney === id),
        create: () => unwrapResponse(postV1JourneysByIdCopy({path: {id}, headers})),
      });
      addNewJourney(copy?.id, userId);
      doSetLoading(false);
      return copy ?? null;
    } catch (failure) {
      log.error(FAILED, failure);
      if (!isRejectedByService(failure)) refetchLists();
      doSetError(failure);
      throw new Error(FAILED, {cause: failure});
    }
  });
  return {copyJourney, isLoading, error: (error as Error | undefined) ?? null};
}
