import {unwrapResponse} from '@/api/unwrapResponse';
import {putV1JourneysByIdDetails} from '@/api/apiV2';
import type {UpdateJourneyDetailsRequest} from '@/api/apiV2/types.gen';
import {useIntl} from '@/i18n/IntlProvider';
import {omitFieldsOfOtherRequests} from '../data/changes';
import {useJourneyCaches} from '../data/journeyCaches';
import {useMutation} from './useMutation';
import {useRefetchAfterLostResponse} from './useRefetchAfterLostResponse';

type Details = UpdateJourneyDetailsRequest & {journeyId: string};

/** Resolves with the changed journey, or null after a toast. A new name changes the permalink. */
export function useUpdateJourneyDetails() {
  const {locale} = useIntl();
  const {changeJourney} = useJourneyCaches();
  const refetch = useRefetchAfterLostResponse();
  const [update, state] = useMutation(
    'Failed to update journey details',
    async ({journeyId: id, ...body}: Details) => {
      const headers = {'Accept-Language': locale};
      const response = await unwrapResponse(putV1JourneysByIdDetails({path: {id}, body, headers}));
      changeJourney(id, (journey) => ({...journey, ...omitFieldsOfOtherRequests(response)}));
      return response;
    },
    {refetch: ({journeyId}) => void refetch(journeyId)},
  );
  const updateJourneyDetails = async (details: Details) => (await update(details)) ?? null;
  return {updateJourneyDetails, ...state};
}
