import {useStableCallback} from '@/core/hooks/useStableCallback';
import {useJourneyCaches} from '../data/journeyCaches';
import {readAgain} from './sendEdits';
import {useJourneyRecord} from './useJourneyRecord';

/** For a change whose answer got lost: shows what the service holds of the journey, as soon as it tells. */
export function useLookAgain() {
  const openRecord = useJourneyRecord();
  const {askForMyJourneys} = useJourneyCaches();
  return useStableCallback((journeyId: string) => {
    readAgain(openRecord(journeyId));
    askForMyJourneys();
  });
}
