import {authGuard} from '@/core/navigation/guards';
import {SCREENS} from '@/core/screens';
import {ListForm} from './form/ListForm';

/** For a new list and a changed one. */
export const AddOrEditFavouriteListScreen = authGuard({name: SCREENS.addOrEditFavoriteList})(
  ListForm,
);
