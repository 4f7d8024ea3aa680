import {useEffect, useState} from 'react';
import type {Poi} from '@/api/apiV1/types.gen';
import {NetworkMode} from '@/core/network/networkSlice';
import {useNetworkInfo} from '@/core/network/useNetworkInfo';
import {files} from '@/platform/files';
import {usePackages} from './usePackages';

/** The URL of a site's photo. Offline, it comes from the first downloaded country that has one. */
export function useCoverPhotoImageByPoi(poi?: Pick<Poi, 'id' | 'coverPhoto' | 'thumbnail'>) {
  const {mode} = useNetworkInfo();
  const isOnline = mode === NetworkMode.ONLINE;
  const stored = useStoredPhoto(isOnline ? undefined : poi?.id);
  return isOnline ? poi?.coverPhoto?.url || poi?.thumbnail : stored;
}

/** The URL of the photo that is stored on the phone. */
export function useStoredPhoto(poiId: number | undefined) {
  const paths = usePackages()
    .filter(({isDownloaded}) => isDownloaded)
    .map(({photosDir}) => `${photosDir}/${poiId}.png`)
    .join('\n');
  const [photo, setPhoto] = useState<string>();
  useEffect(() => {
    if (poiId === undefined || !paths) return;
    let isOutdated = false;
    let found: string | undefined;
    const release = () => found && files.releaseUri(found);
    const find = async () => {
      found = await findFirst(paths.split('\n'));
      if (isOutdated) release();
      else setPhoto(found);
    };
    void find();
    return () => {
      isOutdated = true;
      setPhoto(undefined);
      release();
    };
  }, [poiId, paths]);
  return photo;
}

/** A file that can't be read counts as missing. */
const findFirst = async (paths: readonly string[]) => {
  for (const path of paths) {
    const uri = await files.uri(path).catch(() => undefined);
    if (uri) return uri;
  }
  return undefined;
};
