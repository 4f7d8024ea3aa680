import type {Poi} from '@/api/apiV1/types.gen';
import {NetworkMode} from '@/core/network/networkSlice';
import {useNetworkInfo} from '@/core/network/useNetworkInfo';

/** The picture that stands for a site, where the app may load it from. */
export function useCoverPhotoImageByPoi(poi?: Pick<Poi, 'coverPhoto' | 'thumbnail'>) {
  const {mode} = useNetworkInfo();
  return mode === NetworkMode.ONLINE ? poi?.coverPhoto?.url || poi?.thumbnail : undefined;
}
