import {useNavigation} from '@react-navigation/native';
import {get} from '@/core/configRegistry';
import {useIsOffline} from '@/core/network/useNetworkInfo';
import {NAVIGATORS, SCREENS} from '@/core/screens';
import {useIntl} from '@/i18n/IntlProvider';
import {ANALYTICS_VALUE} from '@/services/analytics/events/bookingEvents';
import {BookButton} from './BookButton';
import {useLogBookingStart} from './useLogBookingStart';

/** Opens the page of our website where travellers send a booking request to the host. */
export function RequestButton({href}: {href: string}) {
  const {navigate} = useNavigation();
  const {formatMessage} = useIntl();
  const isOffline = useIsOffline();
  const logBookingStart = useLogBookingStart();
  const onPressBookOnRequest = () => {
    if (isOffline) return navigate(NAVIGATORS.app, {screen: SCREENS.unavailableOffline});
    logBookingStart(ANALYTICS_VALUE.BOOK_ON_REQUEST);
    return navigate(NAVIGATORS.app, {
      screen: SCREENS.webView,
      params: {url: `${get('WEBSITE_BASE_URL')}${href}`},
    });
  };
  return (
    <BookButton
      title={formatMessage('poi.booking.onrequest.title')}
      onPress={onPressBookOnRequest}
    />
  );
}
