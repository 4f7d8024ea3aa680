import {useBoundDispatch, useSelector} from '../store/hooks';
import {getNetworkInfo, getNetworkMode, NetworkMode, updateNetworkMode} from './networkSlice';

export const useNetworkInfo = () => useSelector(getNetworkInfo);

/** Whether the app is in offline mode. A change of the connection alone causes no re-render. */
export const useIsOffline = () =>
  useSelector((state) => getNetworkMode(state) === NetworkMode.OFFLINE);

/**
 * Whether the app is in offline mode although there is a connection. This also happens after a
 * start without a connection, because the mode never goes back to online by itself.
 */
export const useIsOfflineDespiteConnection = () =>
  useSelector((state) => {
    const {mode, isConnected} = getNetworkInfo(state);
    return mode === NetworkMode.OFFLINE && Boolean(isConnected);
  });

export const useUpdateNetworkMode = () => useBoundDispatch(updateNetworkMode);
