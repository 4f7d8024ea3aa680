import {useNavigation} from '@react-navigation/native';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {NAVIGATORS, SCREENS} from '@/core/screens';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {transformActivityToJourneyItem} from '../data/journeyItem';
import type {CardRecord} from './cardRecord';
import {useJourney} from './JourneyContext';
import {toEventData} from './toEventData';
import {useMapPreview} from './useMapPreview';

/** The actions on a card that aren't limited to the author. */
export function useReaderActions() {
  const {journey} = useJourney();
  const {navigate} = useNavigation();
  const {logEvent} = useAnalytics();
  const openMapPreview = useMapPreview();

  const showOnMap = useStableCallback(({elementType, record}: CardRecord) => {
    const title = record.title ?? '';
    const {lat: latitude = 0, lon: longitude = 0} = record.geoLocation ?? {};
    if (elementType === 'destination') {
      const data = {destinationTitle: title, latitude, longitude};
      logEvent(ANALYTICS_EVENT.JOURNEYS_DETAILPAGE_DESTINATION_SHOWONMAP, data);
      openMapPreview({title, focusedJourneyItemId: record.id});
    } else {
      const data = {activityTitle: title, latitude, longitude};
      logEvent(ANALYTICS_EVENT.JOURNEYS_DETAILPAGE_ACTIVITY_SHOWONMAP, data);
      openMapPreview({title, highlightedLocation: transformActivityToJourneyItem(record)});
    }
  });

  const openPhoto = useStableCallback(
    ({elementType, record}: CardRecord, images: readonly {url?: string}[], index: number) => {
      const title = record.title ?? '';
      if (elementType === 'destination') {
        logEvent(ANALYTICS_EVENT.JOURNEYS_DETAILPAGE_DESTINATION_PHOTO, {destinationTitle: title});
      } else {
        logEvent(ANALYTICS_EVENT.JOURNEYS_DETAILPAGE_ACTIVITY_PHOTO, {activityTitle: title});
      }
      const params = {images, initialIndex: index};
      navigate(NAVIGATORS.app, {screen: SCREENS.imageCarousel, params});
    },
  );

  const logReaction = useStableCallback((elementType: CardRecord['elementType']) =>
    logEvent(ANALYTICS_EVENT.JOURNEYS_DETAILPAGE_REACT, {...toEventData(journey), elementType}),
  );
  return {showOnMap, openPhoto, logReaction};
}
