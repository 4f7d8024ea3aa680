import {useStableCallback} from '@/core/hooks/useStableCallback';
import {photos} from '@/platform/photos';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {useCrop} from '@/ui/media/useCrop';
import {useHandlePhotoError} from '@/ui/media/useHandlePhotoError';
import {useConfirm} from '@/ui/useConfirm';
import {useDeleteJourneyActivity} from '../edit/useDeleteJourneyActivity';
import {useJourneyMediaDelete} from '../edit/photos/useJourneyMediaDelete';
import {isPhotoUploading, useJourneyMediaUpload} from '../edit/photos/useJourneyMediaUpload';
import {useUpdateJourneyActivity} from '../edit/useUpdateJourneyActivity';
import {useUpdateJourneyDestination} from '../edit/useUpdateJourneyDestination';
import type {CardRecord} from './cardRecord';
import {findDropTarget} from './dayOverviewRows';
import {useJourney} from './JourneyContext';
import {toCardPhotos} from './toCardPhotos';
import {toEventData} from './toEventData';

/** The author's changes to a card. Each change is sent at once. */
export function useEditActions() {
  const {journey} = useJourney();
  const {id: journeyId = ''} = journey;
  const {logEvent} = useAnalytics();
  const {updateJourneyDestination} = useUpdateJourneyDestination({journeyId});
  const {updateJourneyActivity} = useUpdateJourneyActivity({journeyId});
  const {deleteJourneyActivity} = useDeleteJourneyActivity();

  /** Resolves when the service has responded or can't be reached. */
  const saveText = useStableCallback(
    async ({elementType, record}: CardRecord, description: string) => {
      const {id = ''} = record;
      const params = {description};
      if (elementType === 'activity') await updateJourneyActivity({activityId: id, params});
      else await updateJourneyDestination({destinationId: id, params});
    },
  );
  const moveActivity = useStableCallback((droppedKey: string, keys: readonly string[]) => {
    const {activityId, ...params} = findDropTarget(droppedKey, keys);
    void updateJourneyActivity({activityId, params});
  });
  const deleteActivity = useStableCallback(
    (activityId: string) => void deleteJourneyActivity({journeyId, activityId}),
  );
  const logExperience = useStableCallback((elementType: CardRecord['elementType']) =>
    logEvent(ANALYTICS_EVENT.JOURNEYS_EDITJOURNEY_ADDEXPERIENCE, {
      ...toEventData(journey),
      elementType,
    }),
  );
  const addPhoto = useAddPhoto();
  const deletePhoto = useDeletePhoto(journeyId);
  return {saveText, moveActivity, deleteActivity, logExperience, addPhoto, deletePhoto};
}

const MAX_PHOTOS = 5;

function useAddPhoto() {
  const {journey} = useJourney();
  const {logEvent} = useAnalytics();
  const {uploadMedia} = useJourneyMediaUpload();
  const crop = useCrop(1200, 800);
  const onFailure = useHandlePhotoError();
  return useStableCallback(async ({elementType, record}: CardRecord) => {
    const {id: journeyId} = journey;
    const {id: entityId} = record;
    const existingPhotos = toCardPhotos(record);
    const isBusy =
      elementType === 'activity' && existingPhotos.some(({id}) => isPhotoUploading(id));
    if (!journeyId || !entityId || isBusy || existingPhotos.length >= MAX_PHOTOS) return;
    const data = {...toEventData(journey), elementType};
    logEvent(ANALYTICS_EVENT.JOURNEYS_EDITJOURNEY_ADDPHOTO, data);
    try {
      const photo = await photos.pick({crop});
      if (!photo) return;
      await uploadMedia({
        journeyId,
        entityId,
        entityType: elementType,
        filePath: photo.uri,
        contentType: photo.mime,
        contentLength: photo.size,
      });
    } catch (error) {
      onFailure(error);
    }
  });
}

function useDeletePhoto(journeyId: string) {
  const confirm = useConfirm();
  const {deleteMedia} = useJourneyMediaDelete(journeyId);
  return useStableCallback((photoId: string) => {
    if (isPhotoUploading(photoId)) return;
    confirm('journeys.details.deletePhotoConfirm', {onConfirm: () => void deleteMedia(photoId)});
  });
}
