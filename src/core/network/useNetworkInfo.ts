import {useBoundDispatch, useSelector} from '../store/hooks';
import {getNetworkInfo, getNetworkMode, NetworkMode, updateNetworkMode} from './networkSlice';

export const useNetworkInfo = () => useSelector(getNetworkInfo);

/** Whether the app lives from the countries on the phone. Another connection alone redraws nothing. */
export const useIsOffline = () =>
  useSelector((state) => getNetworkMode(state) === NetworkMode.OFFLINE);

/** Whether only the traveller keeps the app offline: a start without a connection leaves it so, too. */
export const useCanGoOnline = () =>
  useSelector((state) => {
    const {mode, isConnected} = getNetworkInfo(state);
    return mode === NetworkMode.OFFLINE && Boolean(isConnected);
  });

export const useUpdateNetworkMode = () => useBoundDispatch(updateNetworkMode);
