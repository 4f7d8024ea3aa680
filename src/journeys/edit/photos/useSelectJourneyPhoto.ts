import {useStableCallback} from '@/core/hooks/useStableCallback';
import {useIntl} from '@/i18n/IntlProvider';
import {showActionSheet} from '@/platform/dialogs';
import {photos} from '@/platform/photos';
import type {Photo} from '@/platform/photos/types';
import {useCrop} from '@/ui/media/useCrop';
import {useHandlePhotoError} from '@/ui/media/useHandlePhotoError';

/** Lets the user take or choose a photo. `onSelected` isn't called if they cancel. */
export function useSelectJourneyPhoto(onSelected: (photo: Photo) => void) {
  const {formatMessage} = useIntl();
  const crop = useCrop(1200, 800);
  const onFailure = useHandlePhotoError();
  const showPhotoOptions = useStableCallback(async () => {
    const chosen = await showActionSheet(
      [formatMessage('general.photo.takePhoto'), formatMessage('general.photo.chooseFromLibrary')],
      {
        title: formatMessage('general.photo.addPhoto'),
        message: formatMessage('general.photo.chooseOption'),
        cancel: formatMessage('general.button.cancel'),
      },
    );
    if (chosen === undefined) return;
    try {
      const photo = await (chosen === 0 ? photos.take({crop}) : photos.pick({crop}));
      if (photo) onSelected(photo);
    } catch (error) {
      onFailure(error);
    }
  });
  return {showPhotoOptions};
}
