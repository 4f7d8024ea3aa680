import {answerOf} from '@/api/answerOf';
import {putV1JourneysByIdDetails} from '@/api/apiV2';
import type {UpdateJourneyDetailsRequest} from '@/api/apiV2/types.gen';
import {useIntl} from '@/i18n/IntlProvider';
import {ownFieldsOf} from '../data/changes';
import {useJourneyCaches} from '../data/journeyCaches';
import {useChange} from '../data/useChange';
import {useLookAgain} from './useLookAgain';

type Details = UpdateJourneyDetailsRequest & {journeyId: string};

/** Resolves with the changed journey, or null after a toast. A new name changes the permalink. */
export function useUpdateJourneyDetails() {
  const {locale} = useIntl();
  const {changeJourney} = useJourneyCaches();
  const lookAgain = useLookAgain();
  const [update, state] = useChange(
    'Failed to update journey details',
    async ({journeyId: id, ...body}: Details) => {
      const headers = {'Accept-Language': locale};
      const answer = await answerOf(putV1JourneysByIdDetails({path: {id}, body, headers}));
      changeJourney(id, (journey) => ({...journey, ...ownFieldsOf(answer)}));
      return answer;
    },
    {lookAgain: ({journeyId}) => void lookAgain(journeyId)},
  );
  const updateJourneyDetails = async (details: Details) => (await update(details)) ?? null;
  return {updateJourneyDetails, ...state};
}
