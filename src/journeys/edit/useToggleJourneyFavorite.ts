import {unwrapResponse, isRejectedByService} from '@/api/unwrapResponse';
import {postV1JourneysByIdFavorite} from '@/api/apiV2';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {useHasIdToken, useUserId} from '@/core/useAuth';
import {useJourneyCaches} from '../data/journeyCaches';
import {toError, useShowFailure} from './useMutation';
import {useRefetchAfterLostResponse} from './useRefetchAfterLostResponse';

const FAILED = 'Failed to toggle favorite';

/**
 * If `toggleFavorite` fails, it shows a toast and rejects. It resolves with undefined if the
 * service has made the change but the response got lost.
 */
export function useToggleJourneyFavorite(id: string) {
  const userId = useUserId();
  const hasIdToken = useHasIdToken();
  const {changeJourney, changeMyJourneys, readMyJourneys} = useJourneyCaches();
  const refetch = useRefetchAfterLostResponse();
  const showFailure = useShowFailure(FAILED);

  const toggleFavorite = useStableCallback(async () => {
    if (!id || !userId || !hasIdToken) return undefined;
    try {
      const response = await unwrapResponse(postV1JourneysByIdFavorite({path: {id}}));
      const {isFavorited, favoriteCount: totalFavorites} = response ?? {};
      changeMyJourneys(userId, (meJourneys) => {
        const others = (meJourneys.favorites ?? []).filter((journeyId) => journeyId !== id);
        return {...meJourneys, favorites: isFavorited ? [...others, id] : others};
      });
      if (totalFavorites !== undefined) {
        changeJourney(id, (journey) => ({...journey, stats: {...journey.stats, totalFavorites}}));
      }
      return response;
    } catch (failure) {
      const isFavorite = () => !!readMyJourneys(userId).favorites?.includes(id);
      // If the change was made, show no error: the user would press again and undo it.
      if (!isRejectedByService(failure) && (await refetch(id, isFavorite))) return undefined;
      showFailure(failure);
      throw toError(FAILED, failure);
    }
  });
  return {toggleFavorite};
}
