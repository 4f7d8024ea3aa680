import {StackActions, useNavigation} from '@react-navigation/native';
import {useFormContext} from 'react-hook-form';
import {useOneAtATime} from '@/core/hooks/useOneAtATime';
import {useClose} from '@/core/navigation/useClose';
import {useNavigationParam} from '@/core/navigation/useNavigationParam';
import {NAVIGATORS, SCREENS} from '@/core/screens';
import {useIntl} from '@/i18n/IntlProvider';
import {useFavorites, type FavoriteListChanges} from '@/locations/useFavorites';
import {alert} from '@/platform/dialogs';
import {useSend} from '@/ui/form/useSend';
import {useFavoritesLists} from '../useFavoritesLists';
import {useListTask} from './useListTask';

type Values = {name: string; description: string};

/**
 * What the form's buttons do. It closes however that ends: a message tells. The picker stays when there
 * is no new list, with what was ticked there.
 */
export function useSaveList() {
  const {mode, favList, sharedList} = useListTask();
  const {getValues, handleSubmit} = useFormContext<Values>();
  const {addList, updateList, deleteList} = useFavoritesLists(favList?.id);
  const addLocation = useAddLocation();
  const {formatMessage} = useIntl();
  const {dispatch} = useNavigation();
  const close = useClose();
  const closeWithPicker = useClose(SCREENS.favoriteListPicker);

  const remove = useOneAtATime(async () => {
    await deleteList();
    // The page of the list may lie below.
    if (close()) dispatch(StackActions.popTo(NAVIGATORS.tab, toLists()));
  });
  const save = handleSubmit(async () => {
    // As typed: the rules have looked at a trimmed name.
    const {name, description} = getValues();
    if (mode === 'edit') {
      await updateList(name, description);
      return void close();
    }
    const list = await addList(name, description, sharedList?.id);
    if (!list) return void close();
    await addLocation(list.id);
    return void closeWithPicker();
  });
  return {
    save: useSend(save),
    askToDelete: () =>
      alert(
        formatMessage('favorites.alert.delete.title'),
        formatMessage('favorites.alert.delete.message'),
        [
          {text: formatMessage('savedFilters.alert.delete.cancel'), style: 'cancel'},
          {
            text: formatMessage('savedFilters.alert.delete.confirm'),
            style: 'destructive',
            onPress: () => void remove(),
          },
        ],
      ),
  };
}

/** Anew each time: navigators pass over parameters that they have seen before. */
const toLists = () => ({
  screen: NAVIGATORS.favourites,
  params: {screen: SCREENS.favourites, pop: true},
});

/** Puts the location that the list was made for into it, together with what else was picked for it. */
function useAddLocation() {
  const sitecode = useNavigationParam<string>('sitecode');
  const {toAddTo, toRemoveFrom} = useNavigationParam<FavoriteListChanges>('changes', noChanges);
  const {saveFavorite} = useFavorites();
  return async (listId: string) => {
    if (sitecode) await saveFavorite(sitecode, {toAddTo: [...toAddTo, listId], toRemoveFrom});
  };
}

const noChanges: FavoriteListChanges = {toAddTo: [], toRemoveFrom: []};
