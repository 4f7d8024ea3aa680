import {deleteV1JourneysByJourneyIdDestinationsByDestinationIdActivitiesByActivityId} from '@/api/apiV2';
import {useIntl} from '@/i18n/IntlProvider';
import {edit} from '../edit/journeyEdits';
import {useJourneyRecord} from '../edit/useJourneyRecord';
import {answerOf} from './answerOf';
import {findHolder, removeActivity} from './changes';
import {useChange} from './useChange';

type Activity = {journeyId: string; activityId: string};

/** It is gone at once, and deleted as soon as the service can be reached. Gives the journey without it, or null after saying that it failed. */
export function useDeleteJourneyActivity() {
  const {locale} = useIntl();
  const openRecord = useJourneyRecord();
  const [remove, state] = useChange(
    'Failed to delete journey activity',
    async ({journeyId, activityId}: Activity) => {
      const record = openRecord(journeyId);
      const show = removeActivity(activityId);
      await edit(record, {
        about: `place of ${activityId}`,
        show,
        send: async (journey) => {
          const destinationId = findHolder(journey, activityId)?.id;
          if (destinationId) {
            await answerOf(
              deleteV1JourneysByJourneyIdDestinationsByDestinationIdActivitiesByActivityId({
                path: {journeyId, destinationId, activityId},
                headers: {'Accept-Language': locale},
              }),
            );
          }
          return show;
        },
      });
      return record.read();
    },
  );
  const deleteJourneyActivity = async (activity: Activity) => (await remove(activity)) ?? null;
  return {deleteJourneyActivity, ...state};
}
