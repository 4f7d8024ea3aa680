import {getNetworkMode, NetworkMode} from '@/core/network/networkSlice';
import {useSelector} from '@/core/store/hooks';
import {getTrackingStatus} from './privacySlice';

export const usePrivacy = () => {
  const trackingStatus = useSelector(getTrackingStatus);
  const mode = useSelector(getNetworkMode);
  return {trackingStatus, shouldAskConsent: shouldAsk[mode] && trackingStatus === 'not-determined'};
};

/** Absent until the mode is known. */
const shouldAsk: Record<NetworkMode, boolean | undefined> = {
  [NetworkMode.NOT_SET]: undefined,
  [NetworkMode.OFFLINE]: false,
  [NetworkMode.ONLINE]: true,
};
