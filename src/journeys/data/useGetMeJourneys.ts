import useSWR from 'swr';
import {answerOf} from '@/api/answerOf';
import {getV1MeJourneys} from '@/api/apiV2';
import type {MyJourneysResponse, ReactionType} from '@/api/apiV2/types.gen';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {useHasIdToken, useUserId} from '@/core/useAuth';
import {ME_JOURNEYS_CACHE_KEY} from './cacheKeys';

/** Which journeys the user has made, keeps and has reacted to. */
export function useGetMeJourneys() {
  const userId = useUserId();
  const hasIdToken = useHasIdToken();
  const {data, isLoading, error, mutate} = useSWR(
    userId && hasIdToken ? [ME_JOURNEYS_CACHE_KEY, userId] : null,
    () => answerOf(getV1MeJourneys()),
    {revalidateOnFocus: false, revalidateIfStale: false},
  );
  const meJourneys = data ?? nothing;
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

// Always the same ones, so that what depends on them rests until the answer comes.
const nothing: MyJourneysResponse = {};
const noIds: string[] = [];
const noReactions: Record<string, string> = {};
