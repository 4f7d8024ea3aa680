import {useChange} from '../data/useChange';
import {edit} from './journeyEdits';
import {useJourneyRecord} from './useJourneyRecord';

type Activity = {journeyId: string; activityId: string};

/** It is gone at once, and deleted as soon as the service can be reached. Gives the journey without it, or null after saying that it failed. */
export function useDeleteJourneyActivity() {
  const openRecord = useJourneyRecord();
  const [remove, state] = useChange(
    'Failed to delete journey activity',
    async ({journeyId, activityId}: Activity) => {
      const record = openRecord(journeyId);
      await edit(record, {kind: 'activityDeletion', activityId});
      return record.read();
    },
  );
  const deleteJourneyActivity = async (activity: Activity) => (await remove(activity)) ?? null;
  return {deleteJourneyActivity, ...state};
}
