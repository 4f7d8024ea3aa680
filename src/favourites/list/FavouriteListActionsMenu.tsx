import {View} from 'react-native';
import {useNavigation} from '@react-navigation/native';
import {useOneAtATime} from '@/core/hooks/useOneAtATime';
import {log} from '@/core/log';
import {SCREENS} from '@/core/screens';
import {useUserId} from '@/core/useAuth';
import {useIntl} from '@/i18n/IntlProvider';
import type {FavoriteList} from '@/locations/favourites/useFavorites';
import {TRButton} from '@/ui/buttons/TRButton';
import {shareTextOrThrow} from '@/ui/shareText';
import {toast} from '@/ui/toast';
import {useFavoritesLists} from '../useFavoritesLists';

type Props = {favList: FavoriteList};

/** Buttons for the owner of a list, to edit it and to share it. */
export function FavouriteListActionsMenu({favList}: Props) {
  const {formatMessage} = useIntl();
  const navigation = useNavigation<{navigate(name: string, params: Props): void}>();
  const share = useShareList(favList);
  return (
    <View className="flex-row gap-2">
      <TRButton
        variant="header"
        shadow
        iconLeading="edit"
        iconSize={20}
        accessibilityLabel={formatMessage('favorites.list.edit')}
        onPress={() => navigation.navigate(SCREENS.addOrEditFavoriteList, {favList})}
      />
      <TRButton
        variant="header"
        shadow
        iconLeading="share"
        iconSize={20}
        accessibilityLabel={formatMessage('general.button.share')}
        onPress={share}
      />
    </View>
  );
}

/** Sharing a list makes it visible to everybody who has the link. */
function useShareList({id, name}: FavoriteList) {
  const {formatMessage} = useIntl();
  const userId = useUserId();
  const {getShareableLink} = useFavoritesLists(id);
  return useOneAtATime(async () => {
    if (!userId) return;
    try {
      const link = await getShareableLink();
      const message = formatMessage('share.favorites.native.sheet.message', {name});
      if (link) await shareTextOrThrow(`${message}\n\n${link}`);
    } catch (error) {
      log.error('Error sharing a list', error);
      toast.show({type: 'error', text1: formatMessage('auth.error.genericError')});
    }
  });
}
