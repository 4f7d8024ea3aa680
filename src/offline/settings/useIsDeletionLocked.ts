import {NetworkMode} from '@/core/network/networkSlice';
import {useNetworkInfo} from '@/core/network/useNetworkInfo';

/** Without a network, deletion is disabled, because the country couldn't be downloaded again. */
export function useIsDeletionLocked() {
  const {mode, isConnected} = useNetworkInfo();
  return mode === NetworkMode.OFFLINE || isConnected === false;
}
