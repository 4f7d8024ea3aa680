import {useIntl} from '@/i18n/IntlProvider';
import {useLocationBySitecodeParam} from '@/locations/records/locationRecords';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {useBookingSettings} from '../BookingSettingsContext';
import {useUserStatus} from '../useUserStatus';
import {BookButton} from './BookButton';

type Props = {
  /** Whether a pitch is free for the stay. If not, the button offers to change the dates. */
  hasFreePitch: boolean;
  handleBooking: () => void;
  onOpenCalendar: () => void;
};

/** Opens the list of pitches, or the calendar if no pitch is free. */
export function PitchButton({hasFreePitch, handleBooking, onOpenCalendar}: Props) {
  const {formatMessage} = useIntl();
  const {logEvent} = useAnalytics();
  const {query, amountOfNights} = useBookingSettings();
  const sitecode = useLocationBySitecodeParam().poiV2?.siteCode ?? '';
  const place = {sitecode, userStatus: useUserStatus()};

  const handlePressOnBook = () => {
    const stay = {...query, amount_of_nights: amountOfNights};
    logEvent(ANALYTICS_EVENT.BOOKING_DP_CTA_SELECT_PITCH, {...place, ...stay});
    handleBooking();
  };
  const handleOnPressChangeDates = () => {
    logEvent(ANALYTICS_EVENT.BOOKING_DP_CTA_CHANGE_DATES, place);
    onOpenCalendar();
  };
  return (
    <BookButton
      title={formatMessage(hasFreePitch ? 'poi.booking.bookCTA' : 'poi.booking.calendarCTA')}
      onPress={hasFreePitch ? handlePressOnBook : handleOnPressChangeDates}
    />
  );
}
