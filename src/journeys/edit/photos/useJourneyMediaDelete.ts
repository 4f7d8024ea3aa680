import {unwrapDeletion} from '@/api/unwrapResponse';
import {deleteV1JourneysByIdMediaByMediaId} from '@/api/apiV2';
import {useHasIdToken} from '@/core/useAuth';
import {useIntl} from '@/i18n/IntlProvider';
import {removePhoto} from '../../data/changes';
import {useJourneyCaches} from '../../data/journeyCaches';
import {useMutation} from '../useMutation';
import {useRefetchAfterLostResponse} from '../useRefetchAfterLostResponse';

/** Deletes a photo of a destination or activity. Resolves with false after an error toast. */
export function useJourneyMediaDelete(id: string) {
  const {locale} = useIntl();
  const hasIdToken = useHasIdToken();
  const {changeJourney} = useJourneyCaches();
  const refetch = useRefetchAfterLostResponse();
  const [remove, {isLoading: isDeleting, error}] = useMutation(
    'Failed to delete media',
    async (mediaId: string) => {
      if (!mediaId || !id || !hasIdToken) {
        throw new Error('Missing required parameters for deleting media');
      }
      const headers = {'Accept-Language': locale};
      await unwrapDeletion(deleteV1JourneysByIdMediaByMediaId({path: {id, mediaId}, headers}));
      changeJourney(id, removePhoto(mediaId));
      return true;
    },
    {refetch: () => void refetch(id)},
  );
  const deleteMedia = async (mediaId: string) => (await remove(mediaId)) ?? false;
  return {deleteMedia, isDeleting, error};
}
