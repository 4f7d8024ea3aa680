import {useIntl} from '@/i18n/IntlProvider';
import type {MessageId} from '@/i18n/messageIds';
import {alert} from '@/platform/dialogs';
import type {Photo} from '@/platform/photos/types';
import {useJourneyMediaUpload} from './useJourneyMediaUpload';

/** Uploads a journey's cover. */
export function useSendCover(
  cancelLabel: Extract<MessageId, `general.button.${'skip' | 'cancel'}`>,
) {
  const {formatMessage} = useIntl();
  const {uploadMedia, isUploading} = useJourneyMediaUpload();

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

  /**
   * After each failure, asks whether to try again, until the upload works or the user gives up.
   * Resolves with `hasFailed` if there was any failure, even if a later attempt has worked.
   */
  const sendCover = async (journeyId: string, {uri, mime, size}: Photo) => {
    const cover = {
      journeyId,
      entityId: journeyId,
      entityType: 'journey',
      filePath: uri,
      contentType: mime,
      contentLength: size,
    } as const;
    let hasFailed = false;
    while (!(await uploadMedia(cover))) {
      hasFailed = true;
      if (!(await askToRetry())) return {isUploaded: false, hasFailed};
    }
    return {isUploaded: true, hasFailed};
  };
  return {sendCover, isUploading};
}
