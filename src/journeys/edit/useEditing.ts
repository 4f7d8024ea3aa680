import {useEffect} from 'react';
import {heldEdits} from './heldEdits';
import {readAgain} from './sendEdits';
import {useJourneyRecord} from './useJourneyRecord';

/**
 * For the page of a journey. An author begins with what the service holds now, since they may have
 * changed it elsewhere. What it refuses stays to be seen until they stop; then the page shows what is true.
 */
export function useEditing(isEditing: boolean, journeyId?: string) {
  const openRecord = useJourneyRecord();
  useEffect(() => {
    if (!isEditing || !journeyId) return undefined;
    const record = openRecord(journeyId);
    void readAgain(record);
    return heldEdits.takeInHand(record.key);
  }, [isEditing, journeyId, openRecord]);
}
