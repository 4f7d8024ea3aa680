import {useStableCallback} from '@/core/hooks/useStableCallback';
import {useJourneyCaches} from '../data/journeyCaches';
import {refetchRecord} from './queue/sendEdits';
import {useJourneyRecord} from './queue/useJourneyRecord';

/**
 * For a change whose response got lost: fetches the journey again. Resolves with true if the result
 * of `read` is different afterwards, which means that the service has made the change.
 */
export function useRefetchAfterLostResponse() {
  const openRecord = useJourneyRecord();
  const {refetchMyJourneys} = useJourneyCaches();
  return useStableCallback(async (journeyId: string, read?: () => unknown) => {
    const before = read?.();
    await Promise.all([refetchRecord(openRecord(journeyId)), refetchMyJourneys()]);
    return read?.() !== before;
  });
}
