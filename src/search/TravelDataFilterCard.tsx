import type {ComponentType} from 'react';
import {View} from 'react-native';
import {TravelDataInputs, type TravelData} from '@/bookings/TravelDataInputs';
import {useUserStatus} from '@/bookings/useUserStatus';
import {daysBetween, formatDatetoString} from '@/core/calendarDays';
import {useIntl} from '@/i18n/IntlProvider';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {TRButton} from '@/ui/buttons/TRButton';
import {Text} from '@/ui/designSystem/Text';
import {Switch} from '@/ui/form/Switch';
import {Icon} from '@/ui/Icon';
import type {TravelDraft} from './quickFilters/travelDataRules';

type Props = {
  draft: TravelDraft;
  onChange: (change: Partial<TravelDraft>) => void;
  onApply: () => void;
  onClear: () => void;
};

declare module '@/core/lazyComponents' {
  interface LazyComponents {
    travelDataFilterCard: ComponentType<Props>;
  }
}

/** The card for dates, travellers and "only sites that can be booked". */
export function TravelDataFilterCard({draft, onChange, onApply, onClear}: Props) {
  const {formatMessage} = useIntl();
  const {logEvent} = useAnalytics();
  const userStatus = useUserStatus();
  const {startDate, endDate, isBookable, ...party} = draft;
  const travelData: TravelData = {
    ...draft,
    setStartDate: (date) => onChange({startDate: date}),
    setEndDate: (date) => onChange({endDate: date}),
    setAdults: (adults) => onChange({adults}),
    setChildren: (children) => onChange({children}),
    setPets: (pets) => onChange({pets}),
  };
  const eventData = {
    userStatus,
    startDate: formatDatetoString(startDate),
    endDate: formatDatetoString(endDate),
    amount_of_nights: daysBetween(startDate, endDate),
    ...party,
    isBookable,
  };
  const bookable = formatMessage('quickfilters.label.bookable');
  return (
    <>
      <TravelDataInputs
        travelData={travelData}
        messagePrefix="poi_booking"
        analyticsContext="quickFilters"
        onOpenCalendar={() =>
          logEvent(ANALYTICS_EVENT.BOOKING_QF_WIDGET_OPEN_CALENDAR, {userStatus})
        }
        onOpenTravelParty={() =>
          logEvent(ANALYTICS_EVENT.BOOKING_QF_WIDGET_OPEN_TRAVELPARTY, {userStatus})
        }
      />
      <View className="h-px bg-ui-outline" />
      <View className="min-h-14 flex-row items-center gap-3 px-4 py-2">
        <Icon name="ic_book_directly" size={20} />
        <Text className="flex-1">{bookable}</Text>
        <Switch
          label={bookable}
          isOn={isBookable}
          onChange={(value) => {
            logEvent(ANALYTICS_EVENT.BOOKING_QF_TOGGLE_BOOKDIRECT, {userStatus, value});
            onChange({isBookable: value});
          }}
        />
      </View>
      <View className="h-px bg-ui-outline" />
      <View className="flex-row flex-wrap items-center gap-x-6 p-4">
        <TRButton
          variant="link"
          className="px-0"
          iconLeading="newClose"
          iconSize={20}
          title={formatMessage('quickfilters.clear')}
          onPress={() => {
            logEvent(ANALYTICS_EVENT.BOOKING_QF_CLEAR, eventData);
            onClear();
          }}
        />
        <TRButton
          variant="CTA"
          className="grow"
          iconLeading="check"
          iconSize={20}
          title={formatMessage('poi_booking.apply')}
          onPress={() => {
            logEvent(ANALYTICS_EVENT.BOOKING_QF_APPLY, eventData);
            onApply();
          }}
        />
      </View>
    </>
  );
}
