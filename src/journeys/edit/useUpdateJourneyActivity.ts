import {useMutation} from './useMutation';
import {edit} from './queue/journeyEdits';
import {useJourneyRecord} from './queue/useJourneyRecord';

type ChangedActivity = {
  activityId: string;
  /** A new text, or a new destination and position. `order` starts at 1. */
  params: {description: string} | {destinationId: string; order: number};
};

/**
 * Shows the change at once, and retries until the service has it. Resolves with the changed
 * journey, or with null after a toast if the first attempt fails.
 */
export function useUpdateJourneyActivity({journeyId}: {journeyId: string}) {
  const openRecord = useJourneyRecord();
  const [update, state] = useMutation(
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
