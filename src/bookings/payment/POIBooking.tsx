import {useNavigation} from '@react-navigation/native';
import {log} from '@/core/log';
import {NAVIGATORS, SCREENS} from '@/core/screens';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {ANALYTICS_KEY, ANALYTICS_VALUE} from '@/services/analytics/events/bookingEvents';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {markPaymentStarted} from '../pendingPayment';
import {BookingButton} from './BookingButton';
import {getKeyHeader} from './paymentService';
import {usePOIBooking} from './usePOIBooking';

/** Button that opens the payment page, for sites that the payment service knows. */
export function POIBooking({bexoraId}: {bexoraId: string}) {
  const {navigate} = useNavigation();
  const {logEvent} = useAnalytics();
  const {status, paymentUrl} = usePOIBooking(bexoraId);
  const openPaymentPage = () => {
    if (!paymentUrl) return;
    const event = events[status ?? ''];
    const provider = {[ANALYTICS_KEY.BOOKING_PROVIDER]: ANALYTICS_VALUE.BEXORA};
    if (event) logEvent(event, {eventBody: {bexoraId, ...provider}});
    markPaymentStarted().catch((error) =>
      log.warn('Could not save that a payment has started', error),
    );
    navigate(NAVIGATORS.app, {
      screen: SCREENS.webView,
      params: {url: paymentUrl, fullscreen: false, headers: getKeyHeader()},
    });
  };
  return <BookingButton status={status} onPress={openPaymentPage} />;
}

const events: Partial<Record<string, typeof ANALYTICS_EVENT.CHECKIN>> = {
  in_range: ANALYTICS_EVENT.CHECKIN,
  active: ANALYTICS_EVENT.BOOKING_PICKED_PITCH,
};
