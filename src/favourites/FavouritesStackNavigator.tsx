import {Stack} from '@/core/navigation/Stack';
import {SCREENS} from '@/core/screens';
import {useIntl} from '@/i18n/IntlProvider';
import {plainStack} from '@/ui/headers';
import {RootFavouritesPage} from './lists/RootFavouritesPage';

export function FavouritesStackNavigator() {
  const title = useIntl().formatMessage('app.tab-nav.favorites');
  return (
    <Stack.Navigator screenOptions={plainStack} initialRouteName={SCREENS.favourites}>
      <Stack.Screen
        name={SCREENS.favourites}
        component={RootFavouritesPage}
        options={{headerShown: true, title}}
      />
    </Stack.Navigator>
  );
}
