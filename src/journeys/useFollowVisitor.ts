import {useEffect} from 'react';
import {useMergedUser} from '@/services/customerio/mergedUser';
import {useJourneyCaches} from './data/journeyCaches';

/** What a visitor has planned belongs to their account once they have signed in: the app looks again whose is what. */
export function useFollowVisitor() {
  const merged = useMergedUser();
  const {askForAll} = useJourneyCaches();
  useEffect(() => {
    if (merged.userId) askForAll();
  }, [merged, askForAll]);
}
