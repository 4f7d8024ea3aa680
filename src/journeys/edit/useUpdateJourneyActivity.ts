import {useChange} from '../data/useChange';
import {edit} from './journeyEdits';
import {useJourneyRecord} from './useJourneyRecord';

type ChangedActivity = {
  activityId: string;
  /** A text, or the place among the activities of a destination, counted from 1. */
  params: {description: string} | {destinationId: string; order: number};
};

/** Shows the change at once and sends it until the service has it. Gives the changed journey, or null after saying that it failed. */
export function useUpdateJourneyActivity({journeyId}: {journeyId: string}) {
  const openRecord = useJourneyRecord();
  const [update, state] = useChange(
    'Failed to update journey activity',
    async ({activityId, params}: ChangedActivity) => {
      const record = openRecord(journeyId);
      await edit(
        record,
        'description' in params
          ? {kind: 'activityText', activityId, ...params}
          : {kind: 'activityPlace', activityId, ...params},
      );
      return record.read();
    },
  );
  const updateJourneyActivity = async (changed: ChangedActivity) => (await update(changed)) ?? null;
  return {updateJourneyActivity, ...state};
}
