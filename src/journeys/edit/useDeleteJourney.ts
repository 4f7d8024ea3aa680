import {unwrapDeletion} from '@/api/unwrapResponse';
import {deleteV1JourneysById} from '@/api/apiV2';
import {useJourneyCaches} from '../data/journeyCaches';
import {useMutation} from './useMutation';

const FAILED = 'Failed to delete journey';

/** If `deleteJourney` fails, it shows a toast and rejects. */
export function useDeleteJourney(id: string) {
  const {removeJourney, refetchLists} = useJourneyCaches();
  const [remove, state] = useMutation(
    FAILED,
    async () => {
      await unwrapDeletion(deleteV1JourneysById({path: {id}}));
      removeJourney(id);
      return true;
    },
    {refetch: refetchLists},
  );
  const deleteJourney = async () => {
    if (!(await remove())) throw new Error(FAILED);
  };
  return {deleteJourney, ...state};
}
