import {deletionOf} from '@/api/answerOf';
import {deleteV1JourneysById} from '@/api/apiV2';
import {useJourneyCaches} from './journeyCaches';
import {useChange} from './useChange';

const FAILED = 'Failed to delete journey';

/** If `deleteJourney` fails, it shows a toast and rejects. */
export function useDeleteJourney(id: string) {
  const {removeJourney, askForLists} = useJourneyCaches();
  const [remove, state] = useChange(
    FAILED,
    async () => {
      await deletionOf(deleteV1JourneysById({path: {id}}));
      removeJourney(id);
      return true;
    },
    {lookAgain: askForLists},
  );
  const deleteJourney = async () => {
    if (!(await remove())) throw new Error(FAILED);
  };
  return {deleteJourney, ...state};
}
