import {Stack} from '@/core/navigation/Stack';
import {NAVIGATORS, SCREENS} from '@/core/screens';
import {useIntl} from '@/i18n/IntlProvider';
import {RootMainSearchPage} from '@/search/RootMainSearchPage';
import {backButton, stackWithoutHeader} from '@/ui/headers';
import {DeferredScreen} from './DeferredScreen';

/** The search tab. Its pages open on top of the search, which stays mounted. */
export function SearchStackNavigator() {
  const {formatMessage} = useIntl();
  return (
    <Stack.Navigator screenOptions={stackWithoutHeader} initialRouteName={NAVIGATORS.rootSearch}>
      <Stack.Screen name={NAVIGATORS.rootSearch} component={RootMainSearchPage} />
      <Stack.Screen name={NAVIGATORS.filters} component={DeferredScreen} />
      <Stack.Screen name={NAVIGATORS.addReview} component={DeferredScreen} />
      <Stack.Screen name={NAVIGATORS.addPhotos} component={DeferredScreen} />
      <Stack.Screen
        name={SCREENS.unavailableOffline}
        component={DeferredScreen}
        options={{
          headerShown: true,
          title: formatMessage('app.unavailableOffline.header.title'),
          headerLeft: backButton,
          animation: 'ios_from_right',
        }}
      />
      <Stack.Screen name={SCREENS.webView} component={DeferredScreen} />
    </Stack.Navigator>
  );
}
