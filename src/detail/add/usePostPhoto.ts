import {useState} from 'react';
import {unwrapResponse} from '@/api/unwrapResponse';
import {postV1LocationByIdPhoto} from '@/api/apiV2';
import {fetchWithin, UPLOAD_TIMEOUT_MS} from '@/api/timeouts';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {log} from '@/core/log';
import {SCREENS} from '@/core/screens';
import {useRefetchSite} from '@/locations/records/useRefetchSite';
import {useShowResult} from './results';
import {getSitecode, type Site} from './useSite';

/** Uploads a photo in base64 and shows the result. */
export function usePostPhoto(poiId: number, site: Site, sitecode = getSitecode(site)) {
  const {showSuccess, showFailure} = useShowResult();
  const [isUploading, setUploading] = useState(false);
  const refetchSite = useRefetchSite();

  // Stable callbacks see the latest `site`, which may load during the upload.
  const onSuccess = useStableCallback(() =>
    showSuccess(SCREENS.addPhotosSuccess, {
      title: 'add-photos.successTitle',
      text: 'add-photos.successText',
      poiName: site.poi?.name,
      sitecode,
    }),
  );
  const onFailure = useStableCallback(() =>
    showFailure(SCREENS.addPhotosFailed, {
      title: 'add-photos.failedTitle',
      text: 'add-photos.failedText',
      sitecode,
    }),
  );

  const upload = async (content: string | null) => {
    if (!content) return;
    setUploading(true);
    try {
      const path = {id: String(poiId)};
      const fetch = fetchWithin(UPLOAD_TIMEOUT_MS);
      const request = postV1LocationByIdPhoto({path, body: {content}, fetch});
      await unwrapResponse(request, 'Error posting a photo');
      void refetchSite(poiId);
      onSuccess();
    } catch (error) {
      log.error('error', error);
      onFailure();
    }
    setUploading(false);
  };
  return {isUploading, upload};
}
