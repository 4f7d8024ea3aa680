import {deletionOf} from '@/api/answerOf';
import {deleteV1JourneysByIdMediaByMediaId} from '@/api/apiV2';
import {useHasIdToken} from '@/core/useAuth';
import {useIntl} from '@/i18n/IntlProvider';
import {removePhoto} from '../data/changes';
import {useJourneyCaches} from '../data/journeyCaches';
import {useChange} from '../data/useChange';
import {useLookAgain} from './useLookAgain';

/** Deletes a photo of a destination or activity. Resolves with false after an error toast. */
export function useJourneyMediaDelete(id: string) {
  const {locale} = useIntl();
  const hasIdToken = useHasIdToken();
  const {changeJourney} = useJourneyCaches();
  const lookAgain = useLookAgain();
  const [remove, {isLoading: isDeleting, error}] = useChange(
    'Failed to delete media',
    async (mediaId: string) => {
      if (!mediaId || !id || !hasIdToken) {
        throw new Error('Missing required parameters for deleting media');
      }
      const headers = {'Accept-Language': locale};
      await deletionOf(deleteV1JourneysByIdMediaByMediaId({path: {id, mediaId}, headers}));
      changeJourney(id, removePhoto(mediaId));
      return true;
    },
    {lookAgain: () => void lookAgain(id)},
  );
  const deleteMedia = async (mediaId: string) => (await remove(mediaId)) ?? false;
  return {deleteMedia, isDeleting, error};
}
