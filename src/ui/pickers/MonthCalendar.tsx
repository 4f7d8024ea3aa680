import {useState} from 'react';
import {Pressable, Text, useWindowDimensions, View} from 'react-native';
import {Gesture, GestureDetector} from 'react-native-gesture-handler';
import Animated, {FadeInLeft, FadeInRight} from 'react-native-reanimated';
import {createDate, type CalendarDay} from '@/core/calendarDays';
import {useIntl} from '@/i18n/IntlProvider';
import {Icon} from '../Icon';
import {colors} from '../theme/palette';
import {MonthDay} from './MonthDay';
import {getMonth, getMonthGrid} from './monthGrid';

type Props = {
  /** The marked period. */
  start: CalendarDay;
  end: CalendarDay;
  /** Days before it can't be pressed. */
  today: CalendarDay;
  onPress: (day: CalendarDay) => void;
};

/** A month with a marked period. Opens at its start; arrows and swipes show other months. */
export function MonthCalendar({start, end, today, onPress}: Props) {
  const {formatDate} = useIntl();
  const [month, setMonth] = useState(() => getMonth(createDate(start)));
  const [enteringAnimation, setEnteringAnimation] = useState<typeof fromLeft | typeof fromRight>();
  // Lower rows on small phones, where the button below the month would otherwise be out of sight.
  const weekHeight = useWindowDimensions().height < 600 ? 41 : 49;
  const changeMonth = (by: number) => {
    setMonth(getMonth(month, by));
    setEnteringAnimation(by < 0 ? fromLeft : fromRight);
  };
  const swipe = Gesture.Pan()
    .runOnJS(true)
    .activeOffsetX([-20, 20])
    .failOffsetY([-15, 15])
    .onEnd(({translationX}) => changeMonth(-Math.sign(translationX)));
  const days = getMonthGrid(month);
  return (
    <GestureDetector gesture={swipe} touchAction="pan-y">
      <View>
        <View className="flex-row items-center justify-between">
          <Arrow
            name={formatDate(getMonth(month, -1), title)}
            rotation="90deg"
            onPress={() => changeMonth(-1)}
          />
          <Text
            aria-live="polite"
            className="font-radioCanada text-base font-medium text-neutral10"
          >
            {formatDate(month, title)}
          </Text>
          <Arrow
            name={formatDate(getMonth(month, 1), title)}
            rotation="-90deg"
            onPress={() => changeMonth(1)}
          />
        </View>
        <View className="flex-row py-1.5">
          {days.slice(0, 7).map((day) => (
            <Text key={day} className="flex-1 text-center font-radioCanada text-xs text-neutral40">
              {formatDate(createDate(day), {weekday: 'short'})}
            </Text>
          ))}
        </View>
        <Animated.View key={month.getTime()} entering={enteringAnimation}>
          {[0, 7, 14, 21, 28, 35].map((first) => (
            <View key={first} className="flex-row" style={{height: weekHeight}}>
              {days.slice(first, first + 7).map((day) => (
                <MonthDay
                  key={day}
                  day={day}
                  period={{start, end}}
                  today={today}
                  isOutside={day.slice(0, 7) !== days[10].slice(0, 7)}
                  onPress={onPress}
                />
              ))}
            </View>
          ))}
        </Animated.View>
      </View>
    </GestureDetector>
  );
}

const title = {month: 'long', year: 'numeric'} as const;
const fromLeft = FadeInLeft.duration(200);
const fromRight = FadeInRight.duration(200);

type ArrowProps = {name: string; rotation: string; onPress: () => void};

const Arrow = ({name, rotation, onPress}: ArrowProps) => (
  <Pressable
    role="button"
    aria-label={name}
    className="size-11 items-center justify-center active:opacity-20"
    onPress={onPress}
  >
    <View style={{transform: [{rotate: rotation}]}}>
      <Icon name="arrowDown" size={20} fill={colors.green} stroke={colors.green} strokeWidth={8} />
    </View>
  </Pressable>
);
