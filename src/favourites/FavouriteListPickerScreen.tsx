import {useState} from 'react';
import {ScrollView, StatusBar, View} from 'react-native';
import {useNavigation} from '@react-navigation/native';
import {useOneAtATime} from '@/core/hooks/useOneAtATime';
import {authGuard, onlineGuard, withGuards} from '@/core/navigation/guards';
import {useCloseScreen} from '@/core/navigation/useCloseScreen';
import {useNavigationParam} from '@/core/navigation/useNavigationParam';
import {SCREENS} from '@/core/screens';
import {messageId} from '@/i18n/messageIds';
import {useFavorites} from '@/locations/favourites/useFavorites';
import {ANALYTICS_EVENT} from '@/services/analytics/events';
import {useLogEventOnRender} from '@/services/analytics/useLogEventOnRender';
import {H1} from '@/ui/text/H1';
import {AddListButton} from './lists/AddListButton';
import {FavouriteListItem} from './lists/FavouriteListItem';
import {ListRows} from './lists/ListRows';
import {SaveBar} from './lists/SaveBar';
import {usePickedLists} from './picker/usePickedLists';

/** Lets travellers tick which of their lists should contain a location. */
export const FavouriteListPickerScreen = withGuards(
  authGuard(),
  onlineGuard(),
)(() => {
  const sitecode = useNavigationParam('sitecode', '');
  const {navigate} = useNavigation();
  const {favorites, saveFavorite} = useFavorites();
  const {picked, changes, hasChanged, toggle} = usePickedLists({
    sitecode,
    favListIds: useNavigationParam('favListIds'),
    lists: favorites,
  });
  const close = useCloseScreen();
  const [isSaving, setIsSaving] = useState(false);
  const save = useOneAtATime(async () => {
    setIsSaving(true);
    await saveFavorite(sitecode, changes);
    setIsSaving(false);
    close();
  });
  useLogEventOnRender({
    eventName: ANALYTICS_EVENT.ADD_TOO_FAVORITES_CLICKED,
    eventData: {siteCode: sitecode},
  });
  return (
    <View className="flex-1 bg-white">
      <StatusBar barStyle="dark-content" />
      <ScrollView className="flex-1" contentContainerClassName="px-4 pt-2 pb-6">
        <H1>{messageId('favorites.site.save-to-list')}</H1>
        <AddListButton
          className="my-4 self-start"
          onPress={() => navigate(SCREENS.addOrEditFavoriteList, {sitecode, changes})}
        />
        <ListRows>
          {(list) => (
            <FavouriteListItem
              key={list.id}
              favoriteList={list}
              hasCheckbox
              isChecked={picked.includes(list.id)}
              onPress={() => toggle(list.id)}
            />
          )}
        </ListRows>
      </ScrollView>
      <SaveBar variant="CTA" disabled={!hasChanged} isBusy={isSaving} onPress={save} />
    </View>
  );
});
