import {useBoundDispatch, useSelector} from '../store/hooks';
import {getNetworkInfo, getNetworkMode, NetworkMode, updateNetworkMode} from './networkSlice';

export const useNetworkInfo = () => useSelector(getNetworkInfo);

/** Whether the app lives from the countries on the phone. Another connection alone redraws nothing. */
export const useIsOffline = () =>
  useSelector((state) => getNetworkMode(state) === NetworkMode.OFFLINE);

export const useUpdateNetworkMode = () => useBoundDispatch(updateNetworkMode);
