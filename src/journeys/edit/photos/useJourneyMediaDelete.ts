import {unwrapDeletion} from '@/api/unwrapResponse';
import {deleteV1JourneysByIdMediaByMediaId} from '@/api/apiV2';
import type {JourneyResponse as Journey} from '@/api/apiV2/types.gen';
import {useHasIdToken} from '@/core/useAuth';
import {useIntl} from '@/i18n/IntlProvider';
import {removePhoto} from '../../data/changes';
import {useJourneyCaches} from '../../data/journeyCaches';
import {useMutation} from '../useMutation';
import {useRefetchAfterLostResponse} from '../useRefetchAfterLostResponse';

/**
 * Deletes a photo of a destination or activity. Resolves with true if the service has confirmed it.
 * Shows a toast if the photo is still there.
 */
export function useJourneyMediaDelete(id: string) {
  const {locale} = useIntl();
  const hasIdToken = useHasIdToken();
  const {changeJourney, readJourney} = useJourneyCaches();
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
    // If the photo was deleted, show no error: the user would press again and delete the next one.
    {refetch: (mediaId) => refetch(id, () => hasPhoto(readJourney(id), mediaId))},
  );
  const deleteMedia = async (mediaId: string) => (await remove(mediaId)) ?? false;
  return {deleteMedia, isDeleting, error};
}

/** `removePhoto` returns the same object if the journey doesn't have the photo. */
const hasPhoto = (journey: Journey | undefined, id: string) =>
  !!journey && removePhoto(id)(journey) !== journey;
