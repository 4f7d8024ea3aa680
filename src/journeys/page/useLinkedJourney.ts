import {useEffect} from 'react';
import {useFocusEffect, useNavigation, useRoute, type RouteProp} from '@react-navigation/native';
import type {JourneyResponse} from '@/api/apiV2/types.gen';
import type {Routes} from '@/core/navigation/routes';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {useGetJourneyByPermalink} from '../data/useGetJourneyByPermalink';
import {useLeaveWithout} from '../data/useLeaveWithout';
import {usePendingActivityStore} from '../pendingActivity';
import {toEventData} from './toEventData';

/** Loads the journey that the route parameters name. If that fails, the screen closes. */
export function useLinkedJourney() {
  const {params} = useRoute<RouteProp<Routes, 'journeyDetailsScreen'>>();
  const {username, slug, journeyId} = params;
  const permalink = params.permalink || (username && slug && `${username}/journeys/${slug}`);
  const {journey: held, isLoading, error} = useGetJourneyByPermalink(permalink);
  // While another language or permalink loads, `held` is the previous response. Show it only if it
  // is the same journey.
  const isSame = held?.permalink === permalink || held?.id === journeyId;
  const journey = isSame || !(isLoading || error) ? held : undefined;

  useLeaveWithout(!journey && !!error);
  useName(journey?.name, journey?.permalink);
  useLogView(journey);
  useFocusEffect(forgetPendingActivity);
  return {journey, error};
}

/** The journey already contains this activity. */
const forgetPendingActivity = () =>
  void usePendingActivityStore.getState().consumePendingActivity();

/** Sets title and URL in browsers, so that a reload or copied link works after a new name. */
function useName(title?: string, permalink?: string) {
  const navigation = useNavigation<Named>();
  useEffect(() => {
    navigation.setOptions({title});
    if (permalink) navigation.setParams({permalink});
  }, [navigation, title, permalink]);
}

type Named = {
  setOptions(options: {title?: string}): void;
  setParams(params: Partial<Routes['journeyDetailsScreen']>): void;
};

function useLogView(journey?: JourneyResponse) {
  const {logEvent} = useAnalytics();
  useEffect(() => {
    if (journey) logEvent(ANALYTICS_EVENT.JOURNEYS_DETAILPAGE_VIEW, toEventData(journey));
  }, [journey, logEvent]);
}
