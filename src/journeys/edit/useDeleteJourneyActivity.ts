import {useMutation} from './useMutation';
import {edit} from './queue/journeyEdits';
import {useJourneyRecord} from './queue/useJourneyRecord';

type Activity = {journeyId: string; activityId: string};

/**
 * Hides an activity at once, and retries until the service has deleted it. Resolves with the
 * changed journey, or with null after a toast if the first attempt fails.
 */
export function useDeleteJourneyActivity() {
  const openRecord = useJourneyRecord();
  const [remove, state] = useMutation(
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
