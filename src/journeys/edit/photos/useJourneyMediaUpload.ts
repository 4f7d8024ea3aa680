import {useHasIdToken} from '@/core/useAuth';
import {useIntl} from '@/i18n/IntlProvider';
import {random} from '@/platform/random';
import {toast} from '@/ui/toast';
import {addPhoto, noChange} from '../../data/changes';
import {useMutation} from '../useMutation';
import {sendInParallel} from '../queue/journeyEdits';
import {uploadJourneyMedia, type JourneyPhoto} from './uploadJourneyMedia';
import {useJourneyRecord} from '../queue/useJourneyRecord';

/**
 * Uploads the cover of a journey, or a photo of a destination or activity, which is visible at
 * once. Resolves with the result, or with null after an error toast.
 */
export function useJourneyMediaUpload() {
  const {locale} = useIntl();
  const hasIdToken = useHasIdToken();
  const openRecord = useJourneyRecord();
  const [upload, {isLoading: isUploading, error}] = useMutation(
    'Failed to upload media',
    async (photo: JourneyPhoto) => {
      const {journeyId, entityId, entityType, filePath} = photo;
      if (!journeyId || !entityId || !filePath || !hasIdToken) {
        throw new Error('Missing required parameters for media upload');
      }
      const isCover = entityType === 'journey';
      const localPhoto = {id: UPLOADING_PREFIX + random.uuid(), photoUrl: filePath};
      const send = () => uploadJourneyMedia(photo, locale);
      let result: Awaited<ReturnType<typeof send>> | undefined;
      await sendInParallel(openRecord(journeyId), {
        target: localPhoto.id,
        show: isCover ? noChange : addPhoto(entityId, localPhoto),
        send: async () => {
          result = await send();
          const {mediaId: id, photoUrl} = result;
          return isCover
            ? (journey) => ({...journey, coverPhotoUrl: photoUrl})
            : addPhoto(entityId, {id, photoUrl});
        },
      });
      return result;
    },
    {onFailure: (_, text1) => toast.show({type: 'error', text1})},
  );
  const uploadMedia = async (photo: JourneyPhoto) => (await upload(photo)) ?? null;
  return {uploadMedia, isUploading, error};
}

const UPLOADING_PREFIX = 'uploading: ';

/** Whether a photo is still being uploaded. Until then, it can't be deleted. */
export const isPhotoUploading = (photoId: string) => photoId.startsWith(UPLOADING_PREFIX);
