import {useEffect} from 'react';
import {pendingEdits} from './pendingEdits';
import {refetchRecord} from './sendEdits';
import {useJourneyRecord} from './useJourneyRecord';

/**
 * Call this on a journey's page. When edit mode starts, it fetches the journey again, because the
 * author may have changed it on another device. Refused edits stay visible until edit mode ends.
 */
export function useEditSession(isEditing: boolean, journeyId?: string) {
  const openRecord = useJourneyRecord();
  useEffect(() => {
    if (!isEditing || !journeyId) return undefined;
    const record = openRecord(journeyId);
    void refetchRecord(record);
    return pendingEdits.startEditing(record.key);
  }, [isEditing, journeyId, openRecord]);
}
