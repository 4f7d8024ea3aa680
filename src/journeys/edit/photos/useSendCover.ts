import {useIntl} from '@/i18n/IntlProvider';
import type {MessageId} from '@/i18n/messageIds';
import {alert} from '@/platform/dialogs';
import type {Photo} from '@/platform/photos/types';
import {useJourneyMediaUpload} from './useJourneyMediaUpload';

/** Uploads a journey's cover. Both functions resolve with true if the upload has worked. */
export function useSendCover(
  cancelLabel: Extract<MessageId, `general.button.${'skip' | 'cancel'}`>,
) {
  const {formatMessage} = useIntl();
  const {uploadMedia, isUploading} = useJourneyMediaUpload();

  const sendCover = async (journeyId: string, {uri, mime, size}: Photo) =>
    !!(await uploadMedia({
      journeyId,
      entityId: journeyId,
      entityType: 'journey',
      filePath: uri,
      contentType: mime,
      contentLength: size,
    }));

  const askToRetry = () =>
    new Promise<boolean>((resolve) =>
      alert(
        formatMessage('general.label.error'),
        formatMessage('journeys.create.photoUploadFailed'),
        [
          {text: formatMessage('general.button.retry'), onPress: () => resolve(true)},
          {text: formatMessage(cancelLabel), style: 'cancel', onPress: () => resolve(false)},
        ],
      ),
    );

  /** After a failed upload: asks whether to try again, until it works or the user gives up. */
  const askToResendCover = async (...cover: Parameters<typeof sendCover>): Promise<boolean> =>
    (await askToRetry()) && ((await sendCover(...cover)) || askToResendCover(...cover));

  return {sendCover, askToResendCover, isUploading};
}
