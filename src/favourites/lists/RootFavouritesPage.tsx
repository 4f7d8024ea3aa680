import {ScrollView, View} from 'react-native';
import {useFocusEffect, useNavigation} from '@react-navigation/native';
import {useStableCallback} from '@/core/hooks/useStableCallback';
import {SCREENS} from '@/core/screens';
import {useFavorites} from '@/locations/favourites/useFavorites';
import {testProperties} from '@/ui/testProperties';
import {AddListButton} from './AddListButton';
import {FavouriteListItem} from './FavouriteListItem';
import {ListRows} from './ListRows';

/** The traveller's lists. */
export function RootFavouritesPage() {
  const {navigate} = useNavigation();
  const {favorites, revalidateFavorites} = useFavorites();
  useFocusEffect(
    useStableCallback(() => {
      // The first request is sent anyway.
      if (favorites) revalidateFavorites();
    }),
  );
  return (
    <View className="flex-1 bg-white" {...testProperties('FavouritesOverviewScreen')}>
      <ScrollView contentContainerClassName="px-4 pb-24">
        <ListRows>
          {(favList) => (
            <FavouriteListItem
              key={favList.id}
              favoriteList={favList}
              onPress={() => navigate(SCREENS.favoritesListDetails, {favList})}
            />
          )}
        </ListRows>
      </ScrollView>
      <AddListButton
        className="absolute bottom-4 self-center tr-shadow"
        onPress={() => navigate(SCREENS.addOrEditFavoriteList)}
      />
    </View>
  );
}
