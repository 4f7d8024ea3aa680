import {Stack} from '@/core/navigation/Stack';
import {SCREENS} from '@/core/screens';
import {useIntl} from '@/i18n/IntlProvider';
import {stackWithoutHeader} from '@/ui/headers';
import {FavoritesListDetailsScreen} from './FavoritesListDetailsScreen';
import {RootFavouritesPage} from './lists/RootFavouritesPage';
import {SharedFavoriteListScreen} from './SharedFavoriteListScreen';

export function FavouritesStackNavigator() {
  const title = useIntl().formatMessage('app.tab-nav.favorites');
  return (
    <Stack.Navigator screenOptions={stackWithoutHeader} initialRouteName={SCREENS.favourites}>
      <Stack.Screen
        name={SCREENS.favourites}
        component={RootFavouritesPage}
        options={{headerShown: true, title}}
      />
      <Stack.Screen name={SCREENS.favoritesListDetails} component={FavoritesListDetailsScreen} />
      <Stack.Screen
        name={SCREENS.sharedFavoriteList}
        component={SharedFavoriteListScreen}
        // A link to another list must open a new screen, not update the one that is open.
        getId={({params}) => params.slug}
        options={{presentation: 'modal', gestureEnabled: false}}
      />
    </Stack.Navigator>
  );
}
