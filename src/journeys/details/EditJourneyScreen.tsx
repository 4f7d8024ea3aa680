import {useEffect, useState} from 'react';
import {useRoute, type RouteProp} from '@react-navigation/native';
import type {Routes} from '@/core/navigation/routes';
import {Waiting} from '@/core/navigation/Waiting';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {useGetJourneyById} from '../data/useGetJourneyById';
import {EditJourneyForm} from './EditJourneyForm';
import {useLeaveWithout} from '../data/useLeaveWithout';

/** Its author gives a journey another name, cover, tags or readers, or deletes it. */
export function EditJourneyScreen() {
  const {journeyId} = useRoute<RouteProp<Routes, 'editJourneyScreen'>>().params;
  const {logEvent} = useAnalytics();
  const {journey, error} = useGetJourneyById(journeyId);
  // Later news must not touch what is being typed, and a deleted journey stays until the screen has gone.
  const [filledFrom, setFilledFrom] = useState(journey);
  if (journey && journey.id !== filledFrom?.id) setFilledFrom(journey);

  useEffect(() => {
    logEvent(ANALYTICS_EVENT.JOURNEYS_EDITJOURNEY_EDITDETAILS);
  }, [logEvent]);
  useLeaveWithout(!filledFrom && !!error);
  return filledFrom ? <EditJourneyForm key={filledFrom.id} journey={filledFrom} /> : <Waiting />;
}
