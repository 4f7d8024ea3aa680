import {useStackScreens} from '@/core/navigation/screenTable';
import {Stack} from '@/core/navigation/Stack';
import {NAVIGATORS, SCREENS} from '@/core/screens';
import {useIntl} from '@/i18n/IntlProvider';
import {backButton, stackWithoutHeader} from '@/ui/headers';

/** Screens that any part of the app opens above the tabs. */
export function AppStackNavigator() {
  const {formatMessage} = useIntl();
  const screen = useStackScreens();
  return (
    <Stack.Navigator screenOptions={stackWithoutHeader}>
      {screen(SCREENS.unavailableOffline, {
        headerShown: true,
        title: formatMessage('app.unavailableOffline.header.title'),
        headerLeft: backButton,
        animation: 'slide_from_right',
      })}
      {screen(SCREENS.poiBookingResult, {
        headerShown: true,
        title: formatMessage('booking.resultPage.screenTitle'),
        headerLeft: backButton,
      })}
      {screen(SCREENS.pushPermissionRequest)}
      {screen(SCREENS.webView)}
      {screen(SCREENS.imageCarousel, {animation: 'slide_from_bottom'})}
      {screen(NAVIGATORS.filters)}
      {screen(NAVIGATORS.addReview)}
      {screen(NAVIGATORS.addPhotos)}
    </Stack.Navigator>
  );
}
