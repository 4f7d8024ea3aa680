import {useCallback} from 'react';
import {ActivityIndicator, FlatList, View} from 'react-native';
import {useFocusEffect} from '@react-navigation/native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {authGuard, onlineGuard, withGuards} from '@/core/navigation/guards';
import {useNavigationParam} from '@/core/navigation/useNavigationParam';
import {SCREENS} from '@/core/screens';
import {useIntl} from '@/i18n/IntlProvider';
import {RouteLocationRecordsProvider} from '@/locations/records/locationRecords';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useAnalytics} from '@/services/analytics/useAnalytics';
import {Text} from '@/ui/designSystem/Text';
import {RetryNotice} from '@/ui/RetryNotice';
import {BookingHeader} from './pitches/BookingHeader';
import {RentalItem} from './pitches/RentalItem';
import {useRentalUnits} from './pitches/useRentalUnits';
import {useUserStatus} from './useUserStatus';

declare module '@/core/screens' {
  interface RouteParams {
    poiBookingScreen: {sitecode: string};
  }
}

/** What can be booked at a location for the chosen stay: pitches, and sometimes rooms or boats. */
export const PoiBookingScreen = withGuards(
  authGuard({name: SCREENS.poiBooking}),
  onlineGuard(),
)(() => {
  const {bottom} = useSafeAreaInsets();
  const sitecode = useNavigationParam('sitecode', '');
  useLogPageView(sitecode);
  return (
    <RouteLocationRecordsProvider>
      <View className="flex-1 bg-ui-surface-container" style={{paddingBottom: bottom}}>
        <BookingHeader />
        <View className="flex-1">
          <RentalUnits sitecode={sitecode} />
        </View>
      </View>
    </RouteLocationRecordsProvider>
  );
});

function RentalUnits({sitecode}: {sitecode: string}) {
  const {formatMessage} = useIntl();
  const {data: units, isLoading, error, retry} = useRentalUnits(sitecode);
  if (isLoading) {
    return (
      <ActivityIndicator size="large" className="grow" colorClassName="accent-brand-tr-green" />
    );
  }
  if (error) return <RetryNotice onRetry={retry} />;
  if (!units?.length) {
    return (
      <View className="grow items-center justify-center p-8">
        <Text className="text-center">{formatMessage('host.page.bookings.notBookable.title')}</Text>
      </View>
    );
  }
  return (
    <FlatList
      className="flex-1"
      contentContainerClassName="gap-3 p-3"
      data={units}
      keyExtractor={({id}, index) => id ?? `${index}`}
      renderItem={({item}) => <RentalItem item={item} />}
    />
  );
}

/** Logs a page view each time the screen gets the focus, also after a photo was closed. */
function useLogPageView(sitecode: string) {
  const {logEvent} = useAnalytics();
  const userStatus = useUserStatus();
  useFocusEffect(
    useCallback(() => {
      logEvent(ANALYTICS_EVENT.BOOKING_PITCHES_PAGEVIEW, {sitecode, userStatus});
    }, [logEvent, sitecode, userStatus]),
  );
}
