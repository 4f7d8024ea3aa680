import {useState, type Ref} from 'react';
import {createDate, daysBetween, formatDatetoString} from '@/core/calendarDays';
import {useIntl} from '@/i18n/IntlProvider';
import {TRButton} from '@/ui/buttons/TRButton';
import {LiveText} from '@/ui/LiveText';
import type {BottomSheetHandle} from '@/ui/overlays/BottomSheet';
import {MonthCalendar} from '@/ui/pickers/MonthCalendar';
import {pickDay, type PickedDates} from './pickDay';
import {TravelDataSheet} from './TravelDataSheet';
import {useSheetClosing} from './useSheetClosing';
import {useSheetEvents, type AnalyticsContext} from './useSheetEvents';

type Props = {
  ref: Ref<BottomSheetHandle>;
  startDate: Date;
  endDate: Date;
  onStartDateChange: (date: Date) => void;
  onEndDateChange: (date: Date) => void;
  analyticsContext?: AnalyticsContext;
};

/** Picks arrival and departure. The callbacks run only when the traveller applies the dates. */
export function CalendarBottomSheet({
  ref,
  startDate,
  endDate,
  onStartDateChange,
  onEndDateChange,
  analyticsContext,
}: Props) {
  const {formatMessage} = useIntl();
  const {logApply, logClose} = useSheetEvents('calendar', analyticsContext);
  const {closeSheet, sheet, ...sheetProps} = useSheetClosing(ref, logClose);
  const apply = ({start, end}: PickedDates) =>
    closeSheet(() => {
      logApply({startDate: start, endDate: end, amount_of_nights: daysBetween(start, end)});
      onStartDateChange(createDate(start));
      onEndDateChange(createDate(end));
    });
  return (
    <TravelDataSheet ref={sheet} title={formatMessage('calendar.title')} {...sheetProps}>
      <Calendar
        initial={{start: formatDatetoString(startDate), end: formatDatetoString(endDate)}}
        onApply={apply}
      />
    </TravelDataSheet>
  );
}

type CalendarProps = {
  initial: Omit<PickedDates, 'isStartNext'>;
  onApply: (pickedDates: PickedDates) => void;
};

function Calendar({initial, onApply}: CalendarProps) {
  const {formatMessage} = useIntl();
  const [today] = useState(() => formatDatetoString(new Date()));
  const [pickedDates, setPickedDates] = useState<PickedDates>({...initial, isStartNext: true});
  return (
    <>
      <LiveText color="secondary" className="mt-0.5 mb-2">
        {formatMessage(pickedDates.isStartNext ? 'calendar.selectStart' : 'calendar.selectEnd')}
      </LiveText>
      <MonthCalendar
        start={pickedDates.start}
        end={pickedDates.end}
        today={today}
        onPress={(day) => setPickedDates((latest) => pickDay(latest, day))}
      />
      <TRButton
        variant="CTA"
        className="mt-6"
        title={formatMessage('calendar.addDates')}
        onPress={() => onApply(pickedDates)}
      />
    </>
  );
}
