import {useState} from 'react';
import {useSWRConfig} from 'swr';
import {answerOf} from '@/api/answerOf';
import {postV1LocationByIdPhoto} from '@/api/apiV2';
import {fetchWithin, UPLOAD_TIMEOUT_MS} from '@/api/timeouts';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {log} from '@/core/log';
import {SCREENS} from '@/core/screens';
import {useDispatch} from '@/core/store/hooks';
import {poisV2} from '@/locations/poisV2';
import {isRecordAt} from '@/locations/useLocationBySitecode';
import {useShowResult} from './results';
import {sitecodeOf, type Site} from './useSite';

/** Uploads a photo in base64 and shows the result. Ignores calls during an upload. */
export function usePostPhoto(poiId: number, site: Site, sitecode = sitecodeOf(site)) {
  const {showSuccess, showFailure} = useShowResult();
  const [isUploading, setUploading] = useState(false);
  const {mutate} = useSWRConfig();
  const dispatch = useDispatch();

  // Stable callbacks see the latest `site`, which may load during the upload.
  const succeed = useStableCallback(() =>
    showSuccess(SCREENS.addPhotosSuccess, {
      title: 'add-photos.successTitle',
      text: 'add-photos.successText',
      poiName: site.poi?.name,
      sitecode,
    }),
  );
  const fail = useStableCallback(() =>
    showFailure(SCREENS.addPhotosFailed, {
      title: 'add-photos.failedTitle',
      text: 'add-photos.failedText',
      sitecode,
    }),
  );

  const upload = async (content: string | null) => {
    if (!content || isUploading) return;
    setUploading(true);
    try {
      const path = {id: String(poiId)};
      const fetch = fetchWithin(UPLOAD_TIMEOUT_MS);
      const request = postV1LocationByIdPhoto({path, body: {content}, fetch});
      await answerOf(request, 'Error posting a photo');
      // The site's page and its list of photos have to load the new photo, too.
      dispatch(poisV2.forget(poiId));
      void mutate(isRecordAt(sitecode));
      succeed();
    } catch (error) {
      log.error('error', error);
      fail();
    }
    setUploading(false);
  };
  return {isUploading, upload};
}
