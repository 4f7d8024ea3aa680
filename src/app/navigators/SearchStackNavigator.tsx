import {useStackScreens} from '@/core/navigation/screenTable';
import {Stack} from '@/core/navigation/Stack';
import {NAVIGATORS, SCREENS} from '@/core/screens';
import {useIntl} from '@/i18n/IntlProvider';
import {backButton, stackWithoutHeader} from '@/ui/headers';

/** The search tab. Its pages open on top of the search, which stays mounted. */
export function SearchStackNavigator() {
  const {formatMessage} = useIntl();
  const screen = useStackScreens();
  return (
    <Stack.Navigator screenOptions={stackWithoutHeader} initialRouteName={NAVIGATORS.rootSearch}>
      {screen(NAVIGATORS.rootSearch)}
      {screen(NAVIGATORS.filters)}
      {screen(NAVIGATORS.addReview)}
      {screen(NAVIGATORS.addPhotos)}
      {screen(SCREENS.unavailableOffline, {
        headerShown: true,
        title: formatMessage('app.unavailableOffline.header.title'),
        headerLeft: backButton,
        animation: 'ios_from_right',
      })}
      {screen(SCREENS.webView)}
    </Stack.Navigator>
  );
}
