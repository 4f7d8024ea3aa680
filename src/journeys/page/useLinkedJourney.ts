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

/** The journey that the screen's parameters name, once it is there. Without one the traveller is back where they came from. */
export function useLinkedJourney() {
  const {params} = useRoute<RouteProp<Routes, 'journeyDetailsScreen'>>();
  const {username, slug, journeyId} = params;
  const permalink = params.permalink || (username && slug && `${username}/journeys/${slug}`);
  const {journey: held, isLoading, error} = useGetJourneyByPermalink(permalink);
  // In another language, or under another name, it is still the same journey.
  const isSame = held?.permalink === permalink || held?.id === journeyId;
  const journey = isSame || !(isLoading || error) ? held : undefined;

  useLeaveWithout(!journey && !!error);
  useName(journey?.name, journey?.permalink);
  useLogView(journey);
  useFocusEffect(forgetPendingActivity);
  return {journey, error};
}

/** The journey has it already. */
const forgetPendingActivity = () =>
  void usePendingActivityStore.getState().consumePendingActivity();

/** Browsers name the page by them: a reload and a copied address lead back to the journey, whatever it is called by now. */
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
