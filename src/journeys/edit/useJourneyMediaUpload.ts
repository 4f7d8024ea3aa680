import {useHasIdToken} from '@/core/useAuth';
import {useIntl} from '@/i18n/IntlProvider';
import {random} from '@/platform/random';
import {toast} from '@/ui/toast';
import {addPhoto, keepJourney} from '../data/changes';
import {useChange} from '../data/useChange';
import {editApart} from './journeyEdits';
import {uploadJourneyMedia, type JourneyPhoto} from './uploadJourneyMedia';
import {useJourneyRecord} from './useJourneyRecord';

/**
 * Uploads the cover of a journey, or a photo of a destination or activity, which is visible at
 * once. Resolves with the result, or with null after an error toast.
 */
export function useJourneyMediaUpload() {
  const {locale} = useIntl();
  const hasIdToken = useHasIdToken();
  const openRecord = useJourneyRecord();
  const [upload, {isLoading: isUploading, error}] = useChange(
    'Failed to upload media',
    async (photo: JourneyPhoto) => {
      const {journeyId, entityId, entityType, filePath} = photo;
      if (!journeyId || !entityId || !filePath || !hasIdToken) {
        throw new Error('Missing required parameters for media upload');
      }
      const isCover = entityType === 'journey';
      const here = {id: ON_ITS_WAY + random.uuid(), photoUrl: filePath};
      const send = () => uploadJourneyMedia(photo, locale);
      let result: Awaited<ReturnType<typeof send>> | undefined;
      await editApart(openRecord(journeyId), {
        about: here.id,
        show: isCover ? keepJourney : addPhoto(entityId, here),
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
    {tell: (_, text1) => toast.show({type: 'error', text1})},
  );
  const uploadMedia = async (photo: JourneyPhoto) => (await upload(photo)) ?? null;
  return {uploadMedia, isUploading, error};
}

const ON_ITS_WAY = 'on its way: ';

/** Whether a photo is still being uploaded. Until then, it can't be deleted. */
export const isOnItsWay = (photoId: string) => photoId.startsWith(ON_ITS_WAY);
