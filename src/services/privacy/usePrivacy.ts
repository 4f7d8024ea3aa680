import {getNetworkMode, NetworkMode} from '@/core/network/networkSlice';
import {useBoundDispatch, useSelector} from '@/core/store/hooks';
import {getTrackingStatus, requestConsent, setAndroidConsentStatus} from './privacySlice';

export function usePrivacy() {
  const trackingStatus = useSelector(getTrackingStatus);
  const mode = useSelector(getNetworkMode);
  return {
    trackingStatus,
    shouldAskConsent: shouldAsk[mode] && trackingStatus === 'not-determined',
    requestConsent: useBoundDispatch(requestConsent),
    setAndroidConsentStatus: useBoundDispatch(setAndroidConsentStatus),
  };
}

/** Absent until the mode is known. */
const shouldAsk: Record<NetworkMode, boolean | undefined> = {
  [NetworkMode.NOT_SET]: undefined,
  [NetworkMode.OFFLINE]: false,
  [NetworkMode.ONLINE]: true,
};
