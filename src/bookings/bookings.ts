import type {BookingResponse} from '@/api/apiV2/types.gen';
import {reset} from '@/core/appActions';
import type {Locale} from '@/core/configs/configsSlice';
import {createResolvableActionsDomain, type ActionOf} from '@/core/store/actions';
import type {RootState} from '@/core/store/draftReducer';
import {useSelector} from '@/core/store/hooks';
import {
  createLocalizedDraftReducer,
  getLocalizedStateSelector,
} from '@/core/store/localizedReducer';
import {useRequestIfMissing} from '@/core/store/useRequestIfMissing';
import {useIsTokenLoading} from '@/core/useIsTokenLoading';

type BookingsState = {bookings: BookingResponse[]};

const createRequest = createResolvableActionsDomain('bookings');

export const [fetchBookings, fetchBookingsSuccess, fetchBookingsFail] = createRequest(
  'fetchBookings',
  {
    init: (userId: string) => ({userId}),
    resolve: (userId: string, bookings: BookingResponse[], locale: Locale) => ({
      userId,
      bookings,
      locale,
    }),
    reject: (userId: string, error: unknown) => ({userId, error}),
  },
);

export const bookingsReducer = createLocalizedDraftReducer<BookingsState>(
  'bookings',
  {
    [String(fetchBookingsSuccess)]: (draft, {bookings}: ActionOf<typeof fetchBookingsSuccess>) => {
      draft.bookings = bookings;
    },
  },
  {bookings: []},
  {clearedBy: [reset]},
);

const getState = getLocalizedStateSelector(bookingsReducer);
export const getBookings = (state: RootState) => getState(state).bookings ?? noBookings;
const noBookings: BookingResponse[] = [];

/** Requests the bookings whenever a screen mounts. Until the response, it returns the stored ones. */
export function useFetchBookings(userId = '') {
  const isWaiting = useIsTokenLoading();
  const storedBookings = useSelector(getBookings);
  const [bookings, isLoading, error, retry] = useRequestIfMissing(storedBookings, {
    isMissing: !storedBookings.length,
    shouldRequest: !isWaiting,
    request: () => fetchBookings(userId),
    dependencies: [userId],
  });
  return {bookings, isLoading, error, retry};
}
