import {useRef, type ReactNode, type RefObject} from 'react';
import {Pressable, View} from 'react-native';
import {useIntl} from '@/i18n/IntlProvider';
import {Text} from '@/ui/designSystem/Text';
import {Icon, type IconName} from '@/ui/Icon';
import type {BottomSheetHandle} from '@/ui/overlays/BottomSheet';
import type {BookingSettings} from './BookingSettingsContext';
import {CalendarBottomSheet} from './travelData/CalendarBottomSheet';
import {TravelPartyBottomSheet} from './travelData/TravelPartyBottomSheet';
import type {AnalyticsContext} from './travelData/useSheetEvents';

/** When and with whom: the booking settings themselves, or a draft of them. */
export type TravelData = Pick<BookingSettings, 'startDate' | 'endDate' | TravellerField> & {
  setStartDate: (date: Date) => void;
  setEndDate: (date: Date) => void;
  setAdults: (count: number) => void;
  setChildren: (count: number) => void;
  setPets: (count: number) => void;
};
type TravellerField = 'adults' | 'children' | 'pets';

type Props = {
  travelData: TravelData;
  /** Prefix of the message ids for adults, children and pets. */
  messagePrefix: 'poi_booking' | 'poi_details';
  /** Lets the parent component open the calendar, too. */
  calendarRef?: RefObject<BottomSheetHandle | null>;
  onOpenCalendar?: () => void;
  onOpenTravelParty?: () => void;
  analyticsContext?: AnalyticsContext;
};

/** Two rows with dates and travellers, each with the sheet that changes them. */
export function TravelDataInputs({
  travelData,
  messagePrefix,
  calendarRef,
  onOpenCalendar,
  onOpenTravelParty,
  analyticsContext,
}: Props) {
  const {formatDate, joinRange} = useIntl();
  const internalCalendarRef = useRef<BottomSheetHandle>(null);
  const calendar = calendarRef ?? internalCalendarRef;
  const party = useRef<BottomSheetHandle>(null);
  const {startDate, endDate, adults, children, pets} = travelData;
  const dates = [startDate, endDate].map((date) =>
    formatDate(date, {day: 'numeric', month: 'short', year: 'numeric'}),
  );
  return (
    <>
      <Pressable
        role="button"
        aria-label={joinRange(dates)}
        className={row}
        onPress={() => {
          onOpenCalendar?.();
          calendar.current?.present();
        }}
      >
        <Fact icon="calendar">
          <Text className="shrink">{dates[0]}</Text>
        </Fact>
        <View className="mr-3 ml-2 h-6 w-px bg-ui-outline" />
        <Fact icon="calendar">
          <Text className="shrink">{dates[1]}</Text>
        </Fact>
      </Pressable>
      <View className="h-px bg-ui-outline" />
      <Pressable
        role="button"
        className={row}
        onPress={() => {
          onOpenTravelParty?.();
          party.current?.present();
        }}
      >
        <Fact icon="myAccount">
          <Text className="shrink">{useTravelPartyText(travelData, messagePrefix)}</Text>
        </Fact>
      </Pressable>
      <CalendarBottomSheet
        ref={calendar}
        startDate={startDate}
        endDate={endDate}
        onStartDateChange={travelData.setStartDate}
        onEndDateChange={travelData.setEndDate}
        analyticsContext={analyticsContext}
      />
      <TravelPartyBottomSheet
        ref={party}
        adults={adults}
        childrenCount={children}
        pets={pets}
        onAdultsChange={travelData.setAdults}
        onChildrenChange={travelData.setChildren}
        onPetsChange={travelData.setPets}
        analyticsContext={analyticsContext}
      />
    </>
  );
}

// In browsers the focus outline is inside the row: the card around it would clip an outer one.
const row = 'min-h-14 flex-row items-center px-4 py-2 active:opacity-20 web:-outline-offset-2';

const Fact = ({icon, children}: {icon: IconName; children: ReactNode}) => (
  <View className="flex-1 flex-row items-center gap-3">
    <Icon name={icon} size={20} />
    {children}
  </View>
);

/** Such as "2 adults · 1 child · 0 pets". */
function useTravelPartyText(
  {adults, children, pets}: Record<TravellerField, number>,
  messagePrefix: Props['messagePrefix'],
) {
  const {formatMessage, isSingular} = useIntl();
  return [
    [adults, isSingular(adults) ? 'adult.one' : 'adults.other'] as const,
    [children, isSingular(children) ? 'children.one' : 'children.other'] as const,
    [pets, isSingular(pets) ? 'pet.one' : 'pet.other'] as const,
  ]
    .map(([count, word]) => `${count}\u00a0${formatMessage(`${messagePrefix}.${word}`, {count})}`)
    .join(' · ');
}
