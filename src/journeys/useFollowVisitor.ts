import {useEffect} from 'react';
import {useMergedUser} from '@/services/customerio/mergedUser';
import {useJourneyCaches} from './data/journeyCaches';

/** When a visitor signs in, their journeys move to the account, so all are fetched again. */
export function useFollowVisitor() {
  const merged = useMergedUser();
  const {askForAll} = useJourneyCaches();
  useEffect(() => {
    if (merged.userId) askForAll();
  }, [merged, askForAll]);
}
