import {isNotFound, isRejectedByService} from '@/api/unwrapResponse';
import {useCloseIfLoadFailed} from '@/ui/useCloseIfLoadFailed';

/** If the service refuses a shared list, tells the traveller so and closes the screen. */
export const useCloseIfRejected = (error?: Error) =>
  useCloseIfLoadFailed(
    isRejectedByService(error),
    isNotFound(error) ? 'share.favorites.list.not.found' : 'auth.error.genericError',
  );
