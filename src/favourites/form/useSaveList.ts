import {useEffect} from 'react';
import {StackActions, useNavigation} from '@react-navigation/native';
import {useFormContext} from 'react-hook-form';
import {forgetAttempts} from '@/core/createOnce';
import {useOneAtATime} from '@/core/hooks/useOneAtATime';
import {useCloseScreen} from '@/core/navigation/useCloseScreen';
import {useNavigationParam} from '@/core/navigation/useNavigationParam';
import {NAVIGATORS, SCREENS} from '@/core/screens';
import {useIntl} from '@/i18n/IntlProvider';
import {useFavorites, type FavoriteListChanges} from '@/locations/favourites/useFavorites';
import {alert} from '@/platform/dialogs';
import {useSubmitHandler} from '@/ui/form/useSubmitHandler';
import {toast} from '@/ui/toast';
import {useFavoritesLists} from '../useFavoritesLists';
import {useListFormParams} from './useListFormParams';

type Values = {name: string; description: string};

/**
 * What the form's buttons do. If the list can't be saved, a toast shows why, and the form stays open
 * with the traveller's text.
 */
export function useSaveList() {
  const {mode, favList, sharedList} = useListFormParams();
  const {getValues, handleSubmit, formState} = useFormContext<Values>();
  const {addList, updateList, deleteList} = useFavoritesLists(favList?.id);
  const addLocation = useAddLocation();
  const {formatMessage} = useIntl();
  const {dispatch} = useNavigation();
  const close = useCloseScreen();
  const closeWithPicker = useCloseScreen(SCREENS.favoriteListPicker);
  // Otherwise, after a lost response, another new list with the same name would change the first one.
  useEffect(forgetAttempts, []);

  const deleteAndClose = useOneAtATime(async () => {
    await deleteList();
    // The deleted list's page may be open below this form, so go back to the overview.
    if (close()) dispatch(StackActions.popTo(NAVIGATORS.tab, createOverviewParams()));
  });
  const save = handleSubmit(async () => {
    // A toast may still show the error of the last attempt.
    toast.hide();
    // Sends the name as typed. Only the validation trims it.
    const {name, description} = getValues();
    if (mode === 'edit') {
      if (await updateList(name, description)) close();
      return;
    }
    const list = await addList(name, description, sharedList?.id);
    if (!list) return;
    await addLocation(list.id);
    closeWithPicker();
  });
  return {
    save: useSubmitHandler(save),
    isSaving: formState.isSubmitting,
    askToDelete: () =>
      alert(
        formatMessage('favorites.alert.delete.title'),
        formatMessage('favorites.alert.delete.message'),
        [
          {text: formatMessage('savedFilters.alert.delete.cancel'), style: 'cancel'},
          {
            text: formatMessage('savedFilters.alert.delete.confirm'),
            style: 'destructive',
            onPress: () => void deleteAndClose(),
          },
        ],
      ),
  };
}

/** A new object each time, because React Navigation ignores params that it has seen before. */
const createOverviewParams = () => ({
  screen: NAVIGATORS.favourites,
  params: {screen: SCREENS.favourites, pop: true},
});

/** Adds the location to the new list, and saves the other changes from the picker with it. */
function useAddLocation() {
  const sitecode = useNavigationParam<string>('sitecode');
  const {toAddTo, toRemoveFrom} = useNavigationParam<FavoriteListChanges>('changes', noChanges);
  const {saveFavorite} = useFavorites();
  return async (listId: string) => {
    if (sitecode) await saveFavorite(sitecode, {toAddTo: [...toAddTo, listId], toRemoveFrom});
  };
}

const noChanges: FavoriteListChanges = {toAddTo: [], toRemoveFrom: []};
