import {postV1JourneysByJourneyIdDestinationsByDestinationIdActivities} from '@/api/apiV2';
import type {CreateActivityRequest} from '@/api/apiV2/types.gen';
import {useIntl} from '@/i18n/IntlProvider';
import {answerOf} from './data/answerOf';
import {appendActivityToJourney} from './data/changes';
import {useJourneyCaches} from './data/journeyCaches';
import {useChange} from './data/useChange';

type NewActivity = {journeyId: string; destinationId: string; activity: CreateActivityRequest};

/** Adds an activity to a destination of a journey. When that fails a toast says so, and there is none. */
export function useCreateJourneyActivity() {
  const {locale} = useIntl();
  const {changeJourney, askForJourney} = useJourneyCaches();
  const [create, state] = useChange(
    'Failed to create journey activity',
    async ({activity: body, ...path}: NewActivity) => {
      const activity = await answerOf(
        postV1JourneysByJourneyIdDestinationsByDestinationIdActivities({
          path,
          body,
          headers: {'Accept-Language': locale},
        }),
      );
      if (activity) {
        const {journeyId, destinationId} = path;
        changeJourney(journeyId, (journey) =>
          appendActivityToJourney(journey, destinationId, activity),
        );
      }
      return activity;
    },
    {lookAgain: ({journeyId}) => askForJourney(journeyId)},
  );
  const createJourneyActivity = async (wanted: NewActivity) => ({
    activity: (await create(wanted)) ?? null,
  });
  return {createJourneyActivity, ...state};
}
