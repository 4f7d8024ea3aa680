import {useRef, useState} from 'react';
import {View} from 'react-native';
import {useNavigation} from '@react-navigation/native';
import {daysBetween, formatDatetoString} from '@/core/calendarDays';
import {useNavigationParam} from '@/core/navigation/useNavigationParam';
import {useIntl} from '@/i18n/IntlProvider';
import {useLocationBySitecodeParam} from '@/locations/records/locationRecords';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {DropdownCard} from '@/ui/overlays/DropdownCard';
import {useBookingSettings} from '../BookingSettingsContext';
import {useUserStatus} from '../useUserStatus';
import {DatePersonsFilterCard, type Stay} from './DatePersonsFilterCard';
import {HeaderRow} from './HeaderRow';

/** Names the location and the stay. A press on the stay opens a card that changes it. */
export function BookingHeader() {
  const poiName = useLocationBySitecodeParam().poiV2?.name ?? '';
  const {formatMessage} = useIntl();
  const {goBack} = useNavigation();
  const {logEvent} = useAnalytics();
  const place = {sitecode: useNavigationParam('sitecode', ''), userStatus: useUserStatus()};
  const settings = useBookingSettings();
  const header = useRef<View>(null);
  /** Only there while the card is open. */
  const [draft, setDraft] = useState<Stay>();

  const open = () => {
    const {startDate, endDate, adults, children, pets} = settings;
    logEvent(ANALYTICS_EVENT.BOOKING_PITCHES_SETTINGS_OPEN, place);
    setDraft({startDate, endDate, adults, children, pets});
  };
  const close = () => {
    logEvent(ANALYTICS_EVENT.BOOKING_PITCHES_SETTINGS_CLOSE, {...place, source: 'tap_outside'});
    setDraft(undefined);
  };
  const apply = (stay: Stay) => {
    const {startDate, endDate, adults, children, pets} = stay;
    settings.setStartDate(startDate);
    settings.setEndDate(endDate);
    settings.setAdults(adults);
    settings.setChildren(children);
    settings.setPets(pets);
    setDraft(undefined);
    logEvent(ANALYTICS_EVENT.BOOKING_PITCHES_SETTINGS_APPLY, {
      ...place,
      adults,
      children,
      pets,
      startDate: formatDatetoString(startDate),
      endDate: formatDatetoString(endDate),
      amount_of_nights: daysBetween(startDate, endDate),
    });
  };
  const row = (
    <HeaderRow
      poiName={poiName}
      stay={settings}
      onBack={() => {
        logEvent(ANALYTICS_EVENT.BOOKING_PITCHES_BACK_BUTTON, place);
        goBack();
      }}
      onPressStay={draft ? close : open}
    />
  );
  return (
    <>
      <View ref={header} className="z-10" aria-hidden={!!draft}>
        {row}
      </View>
      <DropdownCard
        isOpen={!!draft}
        isDark
        label={formatMessage('quickfilters.label.travelData')}
        chipRow={header}
        chips={row}
        onClose={close}
      >
        {draft && (
          <DatePersonsFilterCard
            stay={draft}
            onChange={(change) => setDraft((latest) => latest && {...latest, ...change})}
            onApply={() => apply(draft)}
          />
        )}
      </DropdownCard>
    </>
  );
}
