import {useEffect} from 'react';
import {useMergedUser} from '@/services/customerio/mergedUser';
import {useJourneyCaches} from './data/journeyCaches';

/** When a visitor signs in, their journeys move to the account, so all are fetched again. */
export function useRefetchJourneysAfterSignIn() {
  const merged = useMergedUser();
  const {refetchAll} = useJourneyCaches();
  useEffect(() => {
    if (merged.userId) refetchAll();
  }, [merged, refetchAll]);
}
