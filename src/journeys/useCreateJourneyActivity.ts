import {postV1JourneysByJourneyIdDestinationsByDestinationIdActivities} from '@/api/apiV2';
import type {ActivityResponse, CreateActivityRequest, ErrorResponse} from '@/api/apiV2/types.gen';
import {useRequestState} from '@/core/hooks/useRequestState';
import {log} from '@/core/log';
import {useIntl} from '@/i18n/IntlProvider';
import {toast} from '@/ui/toast';

type NewActivity = {journeyId: string; destinationId: string; activity: CreateActivityRequest};

const FAILED = 'Failed to create journey activity';

/** Adds an activity to a destination of a journey. When that fails a toast says so, and there is none. */
export function useCreateJourneyActivity() {
  const {locale} = useIntl();
  const [isLoading, error, {doSetLoading, doSetError}] = useRequestState();

  const createJourneyActivity = async ({
    activity: body,
    ...path
  }: NewActivity): Promise<{activity: ActivityResponse | null}> => {
    doSetLoading(true);
    try {
      const answer = await postV1JourneysByJourneyIdDestinationsByDestinationIdActivities({
        path,
        body,
        headers: {'Accept-Language': locale},
      });
      if (answer.error) throw answer.error;
      doSetLoading(false);
      return {activity: answer.data ?? null};
    } catch (failure) {
      const [reason] = (failure as Partial<ErrorResponse>).errors ?? [];
      log.error(FAILED, reason?.code ?? failure);
      toast.show({type: 'error', text1: reason?.message ?? FAILED, text2: reason?.details ?? ''});
      doSetError(failure);
      return {activity: null};
    }
  };
  return {createJourneyActivity, isLoading, error};
}
