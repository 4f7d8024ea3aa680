import {useBoundDispatch, useSelector} from '../store/hooks';
import {getNetworkInfo, updateNetworkMode} from './networkSlice';

export const useNetworkInfo = () => useSelector(getNetworkInfo);

export const useUpdateNetworkMode = () => useBoundDispatch(updateNetworkMode);
