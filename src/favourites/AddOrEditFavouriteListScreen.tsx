import {authGuard} from '@/core/navigation/guards';
import {LoadingScreen} from '@/core/navigation/LoadingScreen';
import {SCREENS} from '@/core/screens';
import {ListForm} from './form/ListForm';
import {useListFormParams} from './form/useListFormParams';
import {useCloseOnFailure} from './shared/useCloseOnFailure';

/** A form to create a list, to edit one, or to copy a shared one. */
export const AddOrEditFavouriteListScreen = authGuard({name: SCREENS.addOrEditFavoriteList})(() => {
  const {isReady, error} = useListFormParams();
  useCloseOnFailure(error);
  return isReady ? <ListForm /> : <LoadingScreen />;
});
