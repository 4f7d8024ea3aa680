import {NetworkMode} from '@/core/network/networkSlice';
import {useNetworkInfo} from '@/core/network/useNetworkInfo';
import {useRequestIfMissing} from '@/core/store/useRequestIfMissing';
import {initialize} from '../offlineSlice';
import {isListed} from '../packageState';
import {usePackages} from '../usePackages';

/** Fetches the list of available countries if it couldn't be loaded when the app started. */
export function useRetryMissingList() {
  const {mode} = useNetworkInfo();
  const packages = usePackages();
  const isMissing = mode === NetworkMode.ONLINE && !packages.some(isListed);
  const options = {isMissing, request: initialize, dependencies: []};
  const [, isLoading, , retry] = useRequestIfMissing(packages, options);
  return {isMissing, isLoading, retry};
}
