import {authGuard} from '@/core/navigation/guards';
import {LoadingScreen} from '@/core/navigation/LoadingScreen';
import {SCREENS} from '@/core/screens';
import {RetryNotice} from '@/ui/RetryNotice';
import {ListForm} from './form/ListForm';
import {useListFormParams} from './form/useListFormParams';
import {useCloseIfRejected} from './shared/useCloseIfRejected';

/** A form to create a list, to edit one, or to copy a shared one. */
export const AddOrEditFavouriteListScreen = authGuard({name: SCREENS.addOrEditFavoriteList})(() => {
  const {isReady, error, retry} = useListFormParams();
  useCloseIfRejected(error);
  if (isReady) return <ListForm />;
  return retry ? <RetryNotice onRetry={retry} /> : <LoadingScreen />;
});
