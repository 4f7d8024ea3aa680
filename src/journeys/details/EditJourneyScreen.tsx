import {useEffect, useState} from 'react';
import {useNavigation, useRoute, type RouteProp} from '@react-navigation/native';
import type {Routes} from '@/core/navigation/routes';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {LoadingOrErrorPage} from '@/ui/LoadingOrErrorPage';
import {useGetJourneyById} from '../data/useGetJourneyById';
import {EditJourneyForm} from './EditJourneyForm';
import {useCloseIfLoadFailed} from '@/ui/useCloseIfLoadFailed';

/** Lets the author change a journey's cover, name, tags and visibility, or delete the journey. */
export function EditJourneyScreen() {
  const {journeyId} = useRoute<RouteProp<Routes, 'editJourneyScreen'>>().params;
  const {goBack} = useNavigation();
  const {logEvent} = useAnalytics();
  const {journey, error} = useGetJourneyById(journeyId);
  // The form keeps the first response: later ones must not change what is being typed, and a
  // deleted journey has to stay visible until the screen has closed.
  const [initialJourney, setInitialJourney] = useState(journey);
  if (journey && journey.id !== initialJourney?.id) setInitialJourney(journey);

  useEffect(() => {
    logEvent(ANALYTICS_EVENT.JOURNEYS_EDITJOURNEY_EDITDETAILS);
  }, [logEvent]);
  useCloseIfLoadFailed(!initialJourney && !!error);
  return initialJourney ? (
    <EditJourneyForm key={initialJourney.id} journey={initialJourney} />
  ) : (
    <LoadingOrErrorPage goBack={goBack} />
  );
}
