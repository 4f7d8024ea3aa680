import {useNavigation} from '@react-navigation/native';
import {useAuthRedirect} from '@/core/navigation/AuthRedirectContext';
import {NetworkMode} from '@/core/network/networkSlice';
import {useNetworkInfo} from '@/core/network/useNetworkInfo';
import {NAVIGATORS, SCREENS} from '@/core/screens';
import {useIsAnonymousUser} from '@/core/useAuth';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';

/** Returns a function that opens the form to add a photo to the site. */
export function useAddPhoto(poiId = 0, sitecode: string) {
  const {navigate} = useNavigation();
  const {mode} = useNetworkInfo();
  const isAnonymous = useIsAnonymousUser();
  const {setRedirectTo} = useAuthRedirect();
  const {logEvent} = useAnalytics();
  return () => {
    logEvent(ANALYTICS_EVENT.ADDPHOTO, {sitecode});
    if (mode !== NetworkMode.ONLINE) {
      return navigate(NAVIGATORS.app, {screen: SCREENS.unavailableOffline});
    }
    const form = {screen: SCREENS.addPhotos, params: {poiId, sitecode}};
    const params = {screen: NAVIGATORS.addPhotos, params: form};
    if (!isAnonymous) return navigate(NAVIGATORS.app, params);
    // The form would ask for an account too, but only after it has slid in.
    setRedirectTo({name: NAVIGATORS.app, params});
    return navigate(SCREENS.onboarding, {
      destinationRouteName: NAVIGATORS.app,
      destinationParams: params,
    });
  };
}
