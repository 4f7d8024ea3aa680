import {authGuard} from '@/core/navigation/guards';
import {Waiting} from '@/core/navigation/Waiting';
import {SCREENS} from '@/core/screens';
import {ListForm} from './form/ListForm';
import {useListTask} from './form/useListTask';
import {useCloseOnFailure} from './shared/useCloseOnFailure';

/** For a new list, a changed one, and a copy of a list that somebody shares. */
export const AddOrEditFavouriteListScreen = authGuard({name: SCREENS.addOrEditFavoriteList})(() => {
  const {isReady, error} = useListTask();
  useCloseOnFailure(error);
  return isReady ? <ListForm /> : <Waiting />;
});
