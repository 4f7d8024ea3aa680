import type {RefObject} from 'react';
import {View} from 'react-native';
import {useNavigationParam} from '@/core/navigation/useNavigationParam';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import type {BottomSheetHandle} from '@/ui/overlays/BottomSheet';
import {useBookingSettings} from './BookingSettingsContext';
import {TravelDataInputs} from './TravelDataInputs';
import {useUserStatus} from './useUserStatus';

type Props = {
  /** Made by the page, whose booking bar opens the same calendar. */
  calendarBottomSheetRef: RefObject<BottomSheetHandle | null>;
};

/** Card on a location's page to change dates and travellers, at once for the whole app. */
export function InputsBlock({calendarBottomSheetRef}: Props) {
  const {logEvent} = useAnalytics();
  const place = {sitecode: useNavigationParam('sitecode', ''), userStatus: useUserStatus()};
  return (
    <View className="overflow-hidden rounded-[20px] bg-white">
      <TravelDataInputs
        travelData={useBookingSettings()}
        messagePrefix="poi_details"
        calendarRef={calendarBottomSheetRef}
        onOpenCalendar={() => logEvent(ANALYTICS_EVENT.BOOKING_DP_WIDGET_OPEN_CALENDAR, place)}
        onOpenTravelParty={() =>
          logEvent(ANALYTICS_EVENT.BOOKING_DP_WIDGET_OPEN_TRAVELPARTY, place)
        }
      />
    </View>
  );
}
