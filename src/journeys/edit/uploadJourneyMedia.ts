import {answerOf} from '@/api/answerOf';
import {
  postV1JourneysByIdMediaByMediaIdUploadFailed,
  postV1JourneysByIdMediaByMediaIdUploadSuccess,
  postV1JourneysByIdMediaRequestUpload,
} from '@/api/apiV2';
import type {JourneyUploadRequest} from '@/api/apiV2/types.gen';
import type {Locale} from '@/core/configs/configsSlice';
import {log} from '@/core/log';
import {putFile} from '@/platform/upload';

export type JourneyPhoto = JourneyUploadRequest & {
  journeyId: string;
  /** The address of the file on this phone. */
  filePath: string;
};

/** Requests an upload URL, uploads the photo and confirms it. Rejects if one of these fails. */
export async function uploadJourneyMedia(
  {journeyId: id, filePath, ...photo}: JourneyPhoto,
  locale: Locale,
) {
  const headers = {'Accept-Language': locale};
  const {uploadUrl, mediaId, photoUrl} = await answerOf(
    postV1JourneysByIdMediaRequestUpload({path: {id}, body: photo, headers}),
  );
  if (!uploadUrl || !mediaId || !photoUrl) throw new Error('There is no place for the photo');
  const path = {id, mediaId};
  try {
    const status = await putFile(uploadUrl, {uri: filePath, mime: photo.contentType});
    if (status < 200 || status > 299) throw new Error(`The photo was answered with ${status}`);
    await answerOf(postV1JourneysByIdMediaByMediaIdUploadSuccess({path, headers}));
  } catch (failure) {
    await postV1JourneysByIdMediaByMediaIdUploadFailed({path, headers}).catch((error) =>
      log.warn('A failed upload stays unreported', error),
    );
    throw failure;
  }
  return {uploadUrl, mediaId, photoUrl};
}
