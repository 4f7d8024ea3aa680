import {createContext, useContext, useMemo} from 'react';
import {useNavigation} from '@react-navigation/native';
import type {ActivityResponse, DestinationResponse} from '@/api/apiV2/types.gen';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {NAVIGATORS, SCREENS} from '@/core/screens';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {transformActivityToJourneyItem} from '../data/journeyItem';
import {useJourney} from './JourneyContext';
import {toEventData} from './toEventData';
import {useMapPreview} from './useMapPreview';

/** What a card stands for. */
export type CardRecord =
  | {elementType: 'destination'; record: DestinationResponse}
  | {elementType: 'activity'; record: ActivityResponse};

type CardActions = ReturnType<typeof useJourneyCardActions>;

const Context = createContext<CardActions | undefined>(undefined);

export const CardActionsProvider = Context.Provider;
/** They never change, so that a card is drawn anew only when it shows something else. */
export const useCardActions = () => useContext(Context)!;

export function useJourneyCardActions() {
  const {journey} = useJourney();
  const {navigate} = useNavigation();
  const {logEvent} = useAnalytics();
  const openMapPreview = useMapPreview();

  const showOnMap = useStableCallback(({elementType, record}: CardRecord) => {
    const {id, title, geoLocation} = record;
    const place = {latitude: geoLocation?.lat ?? 0, longitude: geoLocation?.lon ?? 0};
    if (elementType === 'destination') {
      logEvent(ANALYTICS_EVENT.JOURNEYS_DETAILPAGE_DESTINATION_SHOWONMAP, {
        destinationTitle: title ?? '',
        ...place,
      });
      openMapPreview({title: title ?? '', focusedJourneyItemId: id});
    } else {
      logEvent(ANALYTICS_EVENT.JOURNEYS_DETAILPAGE_ACTIVITY_SHOWONMAP, {
        activityTitle: title ?? '',
        ...place,
      });
      const highlightedLocation = transformActivityToJourneyItem(record);
      openMapPreview({title: title ?? '', highlightedLocation});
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
  return useMemo(() => ({showOnMap, openPhoto, logReaction}), [showOnMap, openPhoto, logReaction]);
}
