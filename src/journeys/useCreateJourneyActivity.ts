import {answerOf} from '@/api/answerOf';
import {postV1JourneysByJourneyIdDestinationsByDestinationIdActivities} from '@/api/apiV2';
import type {CreateActivityRequest} from '@/api/apiV2/types.gen';
import {useIntl} from '@/i18n/IntlProvider';
import {appendActivityToJourney, findActivity, findDestination} from './data/changes';
import {makeOnce} from './data/makeOnce';
import {useChange} from './data/useChange';
import {useJourneyRecord} from './edit/useJourneyRecord';
import {useLookAgain} from './edit/useLookAgain';

type NewActivity = {journeyId: string; destinationId: string; activity: CreateActivityRequest};

/**
 * Adds an activity to a destination of a journey. Shows a toast if that fails. If only the response
 * got lost, the next attempt finds the activity and doesn't add a second one.
 */
export function useCreateJourneyActivity() {
  const {locale} = useIntl();
  const lookAgain = useLookAgain();
  const openRecord = useJourneyRecord();
  const [create, state] = useChange(
    'Failed to create journey activity',
    async ({activity: body, ...path}: NewActivity) => {
      const {journeyId, destinationId} = path;
      const record = openRecord(journeyId);
      const title = body.title.trim();
      const activity = await makeOnce(`${title} at ${destinationId}`, {
        readNow: () => record.read() ?? {},
        findSince: async (then) =>
          findDestination(await record.refresh(), destinationId)?.activities?.find(
            (one) => one.title === title && one.id && !findActivity(then, one.id),
          ),
        make: () =>
          answerOf(
            postV1JourneysByJourneyIdDestinationsByDestinationIdActivities({
              path,
              body,
              headers: {'Accept-Language': locale},
            }),
          ),
      });
      if (activity) {
        record.change((journey) => appendActivityToJourney(journey, destinationId, activity));
      }
      return activity;
    },
    {lookAgain: ({journeyId}) => void lookAgain(journeyId)},
  );
  const createJourneyActivity = async (wanted: NewActivity) => ({
    activity: (await create(wanted)) ?? null,
  });
  return {createJourneyActivity, ...state};
}
