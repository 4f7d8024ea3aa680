import {useEffect} from 'react';
import {useFocusEffect, useNavigation, useRoute, type RouteProp} from '@react-navigation/native';
import type {JourneyResponse} from '@/api/apiV2/types.gen';
import {isRejectedByService} from '@/api/unwrapResponse';
import type {Routes} from '@/core/navigation/routes';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {useGetJourneyByPermalink} from '../data/useGetJourneyByPermalink';
import {useCloseIfLoadFailed} from '@/ui/useCloseIfLoadFailed';
import {usePendingActivityStore} from '../pendingActivity';
import {toEventData} from './toEventData';

/** Loads the journey that the route parameters name. If it doesn't exist, the screen closes. */
export function useLinkedJourney() {
  const {params} = useRoute<RouteProp<Routes, 'journeyDetailsScreen'>>();
  const {username, slug, journeyId} = params;
  const permalink = params.permalink || (username && slug && `${username}/journeys/${slug}`);
  const {journey: loadedJourney, isLoading, error, mutate} = useGetJourneyByPermalink(permalink);
  // While another language or permalink loads, `loadedJourney` is the previous response. Show it
  // only if it is the same journey.
  const isSame = loadedJourney?.permalink === permalink || loadedJourney?.id === journeyId;
  const journey = isSame || !(isLoading || error) ? loadedJourney : undefined;

  // A journey that was deleted can't be loaded later, either.
  const canRetry = !!error && !isRejectedByService(error);
  useCloseIfLoadFailed(!journey && !!error && !canRetry);
  useTitleAndUrl(journey?.name, journey?.permalink);
  useLogView(journey);
  useFocusEffect(clearPendingActivity);
  return {journey, error, retry: canRetry ? mutate : undefined};
}

/** The journey already contains this activity. */
const clearPendingActivity = () => void usePendingActivityStore.getState().consumePendingActivity();

/** Sets title and URL in browsers, so that a reload or copied link works after a new name. */
function useTitleAndUrl(title?: string, permalink?: string) {
  const navigation = useNavigation<ScreenNavigation>();
  useEffect(() => {
    navigation.setOptions({title});
    if (permalink) navigation.setParams({permalink});
  }, [navigation, title, permalink]);
}

type ScreenNavigation = {
  setOptions(options: {title?: string}): void;
  setParams(params: Partial<Routes['journeyDetailsScreen']>): void;
};

function useLogView(journey?: JourneyResponse) {
  const {logEvent} = useAnalytics();
  useEffect(() => {
    if (journey) logEvent(ANALYTICS_EVENT.JOURNEYS_DETAILPAGE_VIEW, toEventData(journey));
  }, [journey, logEvent]);
}
