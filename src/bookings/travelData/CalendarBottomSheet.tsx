import {useState, type Ref} from 'react';
import {createDate, daysBetween, formatDatetoString} from '@/core/calendarDays';
import {useIntl} from '@/i18n/IntlProvider';
import {TRButton} from '@/ui/buttons/TRButton';
import {LiveText} from '@/ui/LiveText';
import type {BottomSheetHandle} from '@/ui/overlays/BottomSheet';
import {MonthCalendar} from '@/ui/pickers/MonthCalendar';
import {pickDay, type Stay} from './pickDay';
import {TravelDataSheet} from './TravelDataSheet';
import {useLeaving} from './useLeaving';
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
  const {leave, sheet, ...frame} = useLeaving(ref, logClose);
  const apply = ({start, end}: Stay) =>
    leave(() => {
      logApply({startDate: start, endDate: end, amount_of_nights: daysBetween(start, end)});
      onStartDateChange(createDate(start));
      onEndDateChange(createDate(end));
    });
  return (
    <TravelDataSheet ref={sheet} title={formatMessage('calendar.title')} {...frame}>
      <Calendar
        initial={{start: formatDatetoString(startDate), end: formatDatetoString(endDate)}}
        onApply={apply}
      />
    </TravelDataSheet>
  );
}

type CalendarProps = {initial: Omit<Stay, 'isStartNext'>; onApply: (stay: Stay) => void};

function Calendar({initial, onApply}: CalendarProps) {
  const {formatMessage} = useIntl();
  const [today] = useState(() => formatDatetoString(new Date()));
  const [stay, setStay] = useState<Stay>({...initial, isStartNext: true});
  return (
    <>
      <LiveText color="secondary" className="mt-0.5 mb-2">
        {formatMessage(stay.isStartNext ? 'calendar.selectStart' : 'calendar.selectEnd')}
      </LiveText>
      <MonthCalendar
        start={stay.start}
        end={stay.end}
        today={today}
        onPress={(day) => setStay((latest) => pickDay(latest, day))}
      />
      <TRButton
        variant="CTA"
        className="mt-6"
        title={formatMessage('calendar.addDates')}
        onPress={() => onApply(stay)}
      />
    </>
  );
}
