import {putV1JourneysByJourneyIdDestinationsByDestinationIdActivitiesByActivityId} from '@/api/apiV2';
import type {JourneyResponse} from '@/api/apiV2/types.gen';
import {useIntl} from '@/i18n/IntlProvider';
import {edit} from '../edit/journeyEdits';
import {useJourneyRecord} from '../edit/useJourneyRecord';
import {answerOf} from './answerOf';
import {
  changeActivity,
  findActivity,
  findHolder,
  inOrder,
  keepJourney,
  moveActivity,
  ownFieldsOf,
} from './changes';
import {useChange} from './useChange';

type ChangedActivity = {
  activityId: string;
  /** A text, or the place among the activities of a destination, counted from 1. */
  params: {description: string} | {destinationId: string; order: number};
};

/** Shows the change at once and sends it until the service has it. Gives the changed journey, or null after saying that it failed. */
export function useUpdateJourneyActivity({journeyId}: {journeyId: string}) {
  const {locale} = useIntl();
  const openRecord = useJourneyRecord();
  const [update, state] = useChange(
    'Failed to update journey activity',
    async ({activityId, params}: ChangedActivity) => {
      const record = openRecord(journeyId);
      const isText = 'description' in params;
      const show = isText
        ? changeActivity(activityId, params)
        : moveActivity(activityId, params.destinationId, params.order);

      const send = async (journey: JourneyResponse) => {
        const held = findActivity(journey, activityId);
        const destinationId = findHolder(journey, activityId)?.id;
        // Deleted meanwhile: there is nothing left to change.
        if (!held || !destinationId) return keepJourney;
        const {title = '', order = 1} = held;
        const answer = await answerOf(
          putV1JourneysByJourneyIdDestinationsByDestinationIdActivitiesByActivityId({
            path: {journeyId, destinationId, activityId},
            body: {title, order, ...params},
            headers: {'Accept-Language': locale},
          }),
        );
        return inOrder(changeActivity(activityId, ownFieldsOf(answer)), show);
      };
      const about = `${isText ? 'text' : 'place'} of ${activityId}`;
      await edit(record, {about, show, send});
      return record.read();
    },
  );
  const updateJourneyActivity = async (changed: ChangedActivity) => (await update(changed)) ?? null;
  return {updateJourneyActivity, ...state};
}
