import {FlatList, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import type {BookingResponse} from '@/api/apiV2/types.gen';
import {createDate} from '@/core/calendarDays';
import {useUserId} from '@/core/useAuth';
import {useIntl} from '@/i18n/IntlProvider';
import type {MessageId} from '@/i18n/messageIds';
import {cn} from '@/ui/cn';
import {Text} from '@/ui/designSystem/Text';
import {RetryNotice} from '@/ui/RetryNotice';
import {Paragraph} from '@/ui/text/Paragraph';
import {colors} from '@/ui/theme/palette';
import {moderateScale, verticalScale} from '@/ui/theme/scale';
import {useHasLargeText} from '@/ui/theme/useHasLargeText';
import {useFetchBookings} from './bookings';

export function BookingsScreen() {
  const {bottom} = useSafeAreaInsets();
  const {bookings, isLoading, error, retry} = useFetchBookings(useUserId());
  if (error) {
    return (
      <View className="flex-1 bg-white">
        <RetryNotice text="booking.my.overview.error.headerText" onRetry={retry} />
      </View>
    );
  }
  if (isLoading) return <Notice text="general.loading" />;
  if (!bookings.length) return <Notice text="booking.my.overview.noBookings.headerText" />;
  return (
    <FlatList
      className="flex-1 bg-white"
      contentContainerStyle={{padding: space, paddingBottom: bottom + space, gap: space}}
      data={bookings}
      keyExtractor={({id}) => id}
      renderItem={({item}) => <BookingCard {...item} />}
    />
  );
}

const space = moderateScale(20);

const Notice = ({text}: {text: MessageId}) => (
  <View className="flex-1 bg-white" style={{padding: space}}>
    <Paragraph>{text}</Paragraph>
  </View>
);

function BookingCard({
  status,
  id,
  rentalUnitName,
  arrivalDate,
  departureDate,
  formattedPrice,
}: BookingResponse) {
  const {formatMessage, formatDate} = useIntl();
  const hasLargeText = useHasLargeText();
  const formatDay = (day: string) =>
    formatDate(createDate(day), {day: 'numeric', month: 'long', year: 'numeric'});
  const rows = [
    ['booking.my.overview.label.status', status],
    ['booking.my.overview.label.id', id],
    ['booking.my.overview.label.name', rentalUnitName],
    ['booking.my.overview.label.arrivaldate', formatDay(arrivalDate)],
    ['booking.my.overview.label.departuredate', formatDay(departureDate)],
    ['booking.my.overview.label.price', formattedPrice],
  ] as const;
  return (
    <View style={card}>
      {rows.map(([label, value]) => (
        // In large letters, a long value gets its own line.
        <View
          key={label}
          className={cn('flex-row gap-x-4', hasLargeText && 'flex-wrap')}
          style={row}
        >
          <Text weight="bold">{formatMessage(label)}</Text>
          <Text className="ml-auto min-w-0 shrink text-right">{value}</Text>
        </View>
      ))}
    </View>
  );
}

const card = {padding: space, borderWidth: 1, borderRadius: 8, borderColor: colors.pineGreen4};
const row = {marginBottom: verticalScale(10)};
