import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {useSelectJourneyPhoto} from '../edit/photos/useSelectJourneyPhoto';
import {useSendCover} from '../edit/photos/useSendCover';
import {useJourney} from './JourneyContext';
import {toEventData} from './toEventData';

/** Lets the author add a cover. If the upload fails, the same photo can be sent again. */
export function useCoverUpload() {
  const {journey} = useJourney();
  const {logEvent} = useAnalytics();
  const {sendCover, isUploading} = useSendCover('general.button.cancel');
  const {showPhotoOptions} = useSelectJourneyPhoto((photo) => {
    logEvent(ANALYTICS_EVENT.JOURNEYS_DETAILS_ADDPHOTO, {
      ...toEventData(journey),
      elementType: 'journey',
    });
    void sendCover(journey.id ?? '', photo);
  });
  return {showPhotoOptions, isUploading};
}
