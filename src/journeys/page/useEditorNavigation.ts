import {useNavigation} from '@react-navigation/native';
import type {DestinationResponse} from '@/api/apiV2/types.gen';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {SCREENS} from '@/core/screens';
import {useIntl} from '@/i18n/IntlProvider';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {findDestination} from '../data/changes';
import {useJourney} from './JourneyContext';

/** Gives the functions that open the screens in which stops and activities are chosen. */
export function useEditorNavigation() {
  const {journey} = useJourney();
  const {id: journeyId} = journey;
  const {navigate} = useNavigation();
  const {formatMessage} = useIntl();
  const {logEvent} = useAnalytics();
  const stops = {
    journeyId,
    searchPlaceholder: formatMessage('journeys.discover.searchPlaceholder'),
  };

  const editDestinations = useStableCallback(() => {
    logEvent(ANALYTICS_EVENT.JOURNEYS_EDITJOURNEY_ADDDESTINATION);
    navigate(SCREENS.editJourneyDestinations, stops);
  });
  const replaceOvernightStay = useStableCallback((destination: DestinationResponse) => {
    if (!journeyId || !destination.id) return;
    navigate(SCREENS.editJourneyDestinations, {
      ...stops,
      data: {location: toLatLng(destination), type: destination.sitecode ? 'poi' : 'city'},
      overnightStayDestinationId: destination.id,
    });
  });
  const addActivity = useStableCallback((destinationId: string) => {
    const destination = findDestination(journey, destinationId);
    if (!journeyId || !destination) return;
    logEvent(ANALYTICS_EVENT.JOURNEYS_EDITJOURNEY_ADDACTIVITY);
    navigate(SCREENS.editJourneyActivity, {
      journeyId,
      destinationId,
      data: toLatLng(destination),
      searchPlaceholder: formatMessage('journeys.details.searchActivity'),
    });
  });
  return {editDestinations, replaceOvernightStay, addActivity};
}

const toLatLng = ({geoLocation}: DestinationResponse) => ({
  lat: geoLocation?.lat ?? 0,
  lon: geoLocation?.lon ?? 0,
});
