import {answerOf, isRefusal} from '@/api/answerOf';
import {postV1JourneysByIdFavorite} from '@/api/apiV2';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {useHasIdToken, useUserId} from '@/core/useAuth';
import {useJourneyCaches} from '../data/journeyCaches';
import {toError, useTellFailure} from '../data/useChange';
import {useLookAgain} from './useLookAgain';

const FAILED = 'Failed to toggle favorite';

/**
 * If `toggleFavorite` fails, it shows a toast and rejects. It resolves with undefined if the
 * service has made the change but the response got lost.
 */
export function useToggleJourneyFavorite(id: string) {
  const userId = useUserId();
  const hasIdToken = useHasIdToken();
  const {changeJourney, changeMyJourneys, readMyJourneys} = useJourneyCaches();
  const lookAgain = useLookAgain();
  const tellFailure = useTellFailure(FAILED);

  const toggleFavorite = useStableCallback(async () => {
    if (!id || !userId || !hasIdToken) return undefined;
    try {
      const answer = await answerOf(postV1JourneysByIdFavorite({path: {id}}));
      const {isFavorited, favoriteCount: totalFavorites} = answer ?? {};
      changeMyJourneys(userId, (mine) => {
        const others = (mine.favorites ?? []).filter((one) => one !== id);
        return {...mine, favorites: isFavorited ? [...others, id] : others};
      });
      if (totalFavorites !== undefined) {
        changeJourney(id, (journey) => ({...journey, stats: {...journey.stats, totalFavorites}}));
      }
      return answer;
    } catch (failure) {
      const isKept = () => !!readMyJourneys(userId).favorites?.includes(id);
      // If the change was made, show no error: the user would press again and undo it.
      if (!isRefusal(failure) && (await lookAgain(id, isKept))) return undefined;
      tellFailure(failure);
      throw toError(FAILED, failure);
    }
  });
  return {toggleFavorite};
}
