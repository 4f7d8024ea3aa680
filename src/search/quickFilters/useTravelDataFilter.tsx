import {useState, type ComponentProps} from 'react';
import {useBookingSettings} from '@/bookings/BookingSettingsContext';
import {useUserStatus} from '@/bookings/useUserStatus';
import {useIntl} from '@/i18n/IntlProvider';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import type {FilterItem} from '@/ui/buttons/FilterItem';
import type {FilterSet} from '../filters';
import type {TravelDataFilterCard} from '../TravelDataFilterCard';
import {TravelDataLabel} from './TravelDataLabel';
import {
  addTravelDataToFilters,
  removeTravelDataFromFilters,
  isBookableOnly,
  withAtLeastOneNight,
  type TravelDraft,
} from './travelDataRules';

type Props = {filters: FilterSet; handleSetFilters: (filters: FilterSet) => void};

/** The travel data chip and its card. The card edits a draft; only "apply" changes the search. */
export function useTravelDataFilter({filters, handleSetFilters}: Props) {
  const {formatMessage} = useIntl();
  const {logEvent} = useAnalytics();
  const userStatus = useUserStatus();
  const settings = useBookingSettings();
  const {startDate, endDate, adults, children, pets, appliedTravelData} = settings;
  const appliedValues = {
    startDate,
    endDate,
    adults,
    children,
    pets,
    isBookable: isBookableOnly(filters),
  };
  /** Undefined while the card is closed. */
  const [editedDraft, setEditedDraft] = useState<TravelDraft>();
  const isOpen = editedDraft !== undefined;
  const draft = withAtLeastOneNight(editedDraft ?? appliedValues);

  const open = () => {
    logEvent(ANALYTICS_EVENT.BOOKING_QF_WIDGET_SHOW, {userStatus});
    setEditedDraft(appliedValues);
  };
  const closeTravelData = (source: CloseSource) => {
    if (!isOpen) return;
    logEvent(ANALYTICS_EVENT.BOOKING_QF_WIDGET_CLOSE, {userStatus, source});
    setEditedDraft(undefined);
  };

  const apply = () => {
    settings.setStartDate(draft.startDate);
    settings.setEndDate(draft.endDate);
    settings.setAdults(draft.adults);
    settings.setChildren(draft.children);
    settings.setPets(draft.pets);
    settings.setAppliedTravelData(true);
    handleSetFilters(addTravelDataToFilters(filters, draft));
    closeTravelData('apply');
  };
  const clear = () => {
    handleSetFilters(removeTravelDataFromFilters(filters));
    settings.resetToDefaults();
    closeTravelData('clear');
  };

  const triggerProps: ComponentProps<typeof FilterItem> = {
    ...(appliedTravelData
      ? {renderLabel: <TravelDataLabel {...draft} />}
      : {
          title: formatMessage('quickfilters.label.travelData'),
          iconName: 'arrowDown',
          iconLeading: true,
        }),
    isActive: isOpen || appliedTravelData,
    onPress: () => (isOpen ? closeTravelData('trigger') : open()),
    testProps: {id: 'travelDataFilter'},
  };
  const cardProps: ComponentProps<typeof TravelDataFilterCard> = {
    draft,
    onChange: (change) => setEditedDraft((latest) => latest && {...latest, ...change}),
    onApply: apply,
    onClear: clear,
  };
  return {isOpen, triggerProps, cardProps, closeTravelData};
}

type CloseSource =
  | 'trigger'
  | 'open_filters'
  | 'select_other_filter'
  | 'tap_outside'
  | 'apply'
  | 'clear';
