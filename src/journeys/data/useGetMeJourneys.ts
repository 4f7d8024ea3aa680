import useSWR from 'swr';
import {unwrapResponse} from '@/api/unwrapResponse';
import {getV1MeJourneys} from '@/api/apiV2';
import type {MyJourneysResponse, ReactionType} from '@/api/apiV2/types.gen';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {useHasIdToken, useUserId} from '@/core/useAuth';
import {ME_JOURNEYS_CACHE_KEY} from './cacheKeys';

/** The ids of the user's own and favourite journeys, and the user's reactions to journeys. */
export function useGetMeJourneys() {
  const userId = useUserId();
  const hasIdToken = useHasIdToken();
  const {data, isLoading, error, mutate} = useSWR(
    userId && hasIdToken ? [ME_JOURNEYS_CACHE_KEY, userId] : null,
    () => unwrapResponse(getV1MeJourneys()),
    {revalidateOnFocus: false, revalidateIfStale: false},
  );
  const meJourneys = data ?? noJourneys;
  const {favorites = noIds, reactions = noReactions, myJourneys: myJourneyIds = noIds} = meJourneys;
  return {
    meJourneys,
    favorites,
    reactions,
    myJourneyIds,
    isLoading,
    error: error as Error | undefined,
    mutate: useStableCallback(() => mutate()),
    isJourneyFavorited: (journeyId: string) => favorites.includes(journeyId),
    getJourneyReaction: (journeyId: string) =>
      (reactions[journeyId] as ReactionType | undefined) ?? null,
    isMyJourney: (journeyId: string) => myJourneyIds.includes(journeyId),
  };
}

// Constants, so that hooks that depend on them don't run again before the response arrives.
const noJourneys: MyJourneysResponse = {};
const noIds: string[] = [];
const noReactions: Record<string, string> = {};
