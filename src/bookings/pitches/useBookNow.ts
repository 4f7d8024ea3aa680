import {useNavigation} from '@react-navigation/native';
import type {RentalUnitResponse} from '@/api/apiV2/types.gen';
import {log} from '@/core/log';
import {useNavigationParam} from '@/core/navigation/useNavigationParam';
import {NAVIGATORS, SCREENS} from '@/core/screens';
import {inAppBrowser} from '@/platform/browser';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {openPage} from '@/ui/openPage';
import {isOwnPage} from '@/ui/webView/pageRules';
import {getBookingPageUrl} from '../bookingPage';
import {useBookingSettings} from '../BookingSettingsContext';
import {useUserStatus} from '../useUserStatus';

/**
 * Returns a function that opens the unit's booking page, or undefined if the unit has none. Analytics
 * gets `prices` as shown.
 */
export function useBookNow(
  {id = '', bookingsURL}: RentalUnitResponse,
  prices: {price_per_night: string; total_price: string},
) {
  const {navigate} = useNavigation();
  const {logEvent} = useAnalytics();
  const {query, amountOfNights} = useBookingSettings();
  const place = {sitecode: useNavigationParam('sitecode', ''), userStatus: useUserStatus()};
  const url = getBookingPageUrl(bookingsURL, query);
  if (!url) return undefined;
  return async () => {
    logEvent(ANALYTICS_EVENT.BOOKING_PITCHES_CTA_BOOK_NOW, {
      ...place,
      ...query,
      ...prices,
      pitch_number: id,
      amount_of_nights: amountOfNights,
    });
    try {
      // Our own pages need the WebView: the in-app browser can't tell them who is signed in.
      if (isOwnPage(url) || !(await inAppBrowser.hasInAppBrowser())) {
        navigate(NAVIGATORS.app, {screen: SCREENS.webView, params: {url}});
      } else {
        await openPage(url);
      }
    } catch (error) {
      log.error('The booking page did not open', error);
    }
  };
}
