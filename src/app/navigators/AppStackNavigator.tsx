import {POIBookingResult} from '@/bookings/POIBookingResult';
import {Stack} from '@/core/navigation/Stack';
import {NAVIGATORS, SCREENS} from '@/core/screens';
import {AddPhotosStackNavigator} from '@/detail/AddPhotosStackNavigator';
import {AddReviewStackNavigator} from '@/detail/AddReviewStackNavigator';
import {useIntl} from '@/i18n/IntlProvider';
import {FilterStackNavigator} from '@/search/FilterStackNavigator';
import {backButton, stackWithoutHeader} from '@/ui/headers';
import {ImageCarouselScreen} from '@/ui/media/ImageCarouselScreen';
import {WebViewScreen} from '@/ui/webView/WebViewScreen';
import {PushPermissionRequestScreen} from '../firstRun/PushPermissionRequestScreen';
import {UnavailableOfflineScreen} from '../UnavailableOfflineScreen';

/** Screens that any part of the app opens above the tabs. */
export function AppStackNavigator() {
  const {formatMessage} = useIntl();
  return (
    <Stack.Navigator screenOptions={stackWithoutHeader}>
      <Stack.Screen
        name={SCREENS.unavailableOffline}
        component={UnavailableOfflineScreen}
        options={{
          headerShown: true,
          title: formatMessage('app.unavailableOffline.header.title'),
          headerLeft: backButton,
          animation: 'slide_from_right',
        }}
      />
      <Stack.Screen
        name={SCREENS.poiBookingResult}
        component={POIBookingResult}
        options={{
          headerShown: true,
          title: formatMessage('booking.resultPage.screenTitle'),
          headerLeft: backButton,
        }}
      />
      <Stack.Screen name={SCREENS.pushPermissionRequest} component={PushPermissionRequestScreen} />
      <Stack.Screen name={SCREENS.webView} component={WebViewScreen} />
      <Stack.Screen
        name={SCREENS.imageCarousel}
        component={ImageCarouselScreen}
        options={{animation: 'slide_from_bottom'}}
      />
      <Stack.Screen name={NAVIGATORS.filters} component={FilterStackNavigator} />
      <Stack.Screen name={NAVIGATORS.addReview} component={AddReviewStackNavigator} />
      <Stack.Screen name={NAVIGATORS.addPhotos} component={AddPhotosStackNavigator} />
    </Stack.Navigator>
  );
}
