import {Pressable, Text, View} from 'react-native';
import {createDate, type CalendarDay} from '@/core/calendarDays';
import {useIntl} from '@/i18n/IntlProvider';
import {cn} from '../cn';
import {colors} from '../theme/palette';

type Props = {
  day: CalendarDay;
  period: {start: CalendarDay; end: CalendarDay};
  today: CalendarDay;
  /** Belongs to the month before or after. */
  isOutside: boolean;
  onPress: (day: CalendarDay) => void;
};

/** One day of a month, with its share of the marked period. */
export function MonthDay({day, period: {start, end}, today, isOutside, onPress}: Props) {
  const {formatDate} = useIntl();
  const isPast = day < today;
  const isEdge = day === start || day === end;
  const isInside = start < day && day < end;
  return (
    <Pressable
      role="button"
      aria-label={formatDate(createDate(day), {dateStyle: 'full'})}
      aria-pressed={isEdge || isInside}
      accessibilityState={{selected: isEdge || isInside, disabled: isPast}}
      disabled={isPast}
      className="flex-1 items-center justify-center"
      onPress={() => onPress(day)}
    >
      {start <= day && day <= end && start < end && (
        <View
          className={cn(
            'absolute inset-x-0 h-[37px]',
            day === start && 'left-1/2',
            day === end && 'right-1/2',
          )}
          style={{backgroundColor: colors.lightGreen}}
        />
      )}
      <View
        className={cn(
          'size-[37px] items-center justify-center rounded-full',
          isEdge && 'bg-brand-tr-basic-green',
        )}
      >
        <Text
          className={cn(
            'font-radioCanada text-sm text-neutral10',
            (isPast || isOutside) && 'text-neutral70',
            (day === today || isInside) && 'text-brand-tr-basic-green',
            isEdge && 'text-white',
          )}
        >
          {Number(day.slice(8))}
        </Text>
      </View>
    </Pressable>
  );
}
