import {unwrapResponse} from '@/api/unwrapResponse';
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
  /** The URL of the file on this phone. */
  filePath: string;
};

/** Requests an upload URL, uploads the photo and confirms it. Rejects if one of these fails. */
export async function uploadJourneyMedia(
  {journeyId: id, filePath, ...photo}: JourneyPhoto,
  locale: Locale,
) {
  const headers = {'Accept-Language': locale};
  const {uploadUrl, mediaId, photoUrl} = await unwrapResponse(
    postV1JourneysByIdMediaRequestUpload({path: {id}, body: photo, headers}),
  );
  if (!uploadUrl || !mediaId || !photoUrl) throw new Error('The service returned no upload URL');
  const path = {id, mediaId};
  try {
    const status = await putFile(uploadUrl, {uri: filePath, mime: photo.contentType});
    if (status < 200 || status > 299) throw new Error(`The upload failed with status ${status}`);
    await unwrapResponse(postV1JourneysByIdMediaByMediaIdUploadSuccess({path, headers}));
  } catch (failure) {
    await postV1JourneysByIdMediaByMediaIdUploadFailed({path, headers}).catch((error) =>
      log.warn('A failed upload could not be reported', error),
    );
    throw failure;
  }
  return {uploadUrl, mediaId, photoUrl};
}
