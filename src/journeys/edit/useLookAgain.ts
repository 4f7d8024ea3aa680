import {useStableCallback} from '@/core/hooks/useStableCallback';
import {useJourneyCaches} from '../data/journeyCaches';
import {readAgain} from './sendEdits';
import {useJourneyRecord} from './useJourneyRecord';

/**
 * For a change whose answer got lost: shows what the service holds of the journey, as soon as it tells.
 * Says whether `read` gives something else by then.
 */
export function useLookAgain() {
  const openRecord = useJourneyRecord();
  const {askForMyJourneys} = useJourneyCaches();
  return useStableCallback(async (journeyId: string, read?: () => unknown) => {
    const before = read?.();
    await Promise.all([readAgain(openRecord(journeyId)), askForMyJourneys()]);
    return read?.() !== before;
  });
}
