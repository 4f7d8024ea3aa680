import {useStableCallback} from '@/core/hooks/useStableCallback';
import {useIntl} from '@/i18n/IntlProvider';
import {alert} from '@/platform/dialogs';
import type {Photo} from '@/platform/photos/types';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {useJourneyMediaUpload} from '../data/useJourneyMediaUpload';
import {useSelectJourneyPhoto} from '../data/useSelectJourneyPhoto';
import {useJourney} from './JourneyContext';
import {toEventData} from './toEventData';

/** Lets the author give the journey its cover. When that fails, the same photo can be sent again. */
export function useCoverUpload() {
  const {journey} = useJourney();
  const {formatMessage} = useIntl();
  const {logEvent} = useAnalytics();
  const {uploadMedia, isUploading} = useJourneyMediaUpload();

  const upload = useStableCallback(async function send(photo: Photo): Promise<void> {
    const {id: journeyId = ''} = journey;
    const result = await uploadMedia({
      journeyId,
      entityId: journeyId,
      entityType: 'journey',
      filePath: photo.uri,
      contentType: photo.mime,
      contentLength: photo.size,
    });
    if (result) return;
    alert(
      formatMessage('general.label.error'),
      formatMessage('journeys.create.photoUploadFailed'),
      [
        {text: formatMessage('general.button.retry'), onPress: () => void send(photo)},
        {text: formatMessage('general.button.cancel'), style: 'cancel'},
      ],
    );
  });
  const {showPhotoOptions} = useSelectJourneyPhoto((photo) => {
    logEvent(ANALYTICS_EVENT.JOURNEYS_DETAILS_ADDPHOTO, {
      ...toEventData(journey),
      elementType: 'journey',
    });
    void upload(photo);
  });
  return {showPhotoOptions, isUploading};
}
