import {put, select} from 'typed-redux-saga';
import type {BookingResponse} from '@/api/apiV2/types.gen';
import {request} from '@/api/requestV2';
import {getRequestContext, throwIfUserChanged} from '@/core/requestContext';
import type {ActionOf} from '@/core/store/actions';
import {takeEveryRequest} from '@/core/store/workflows';
import {fetchBookings} from './bookings';

export function* bookingsWorkflow() {
  yield* takeEveryRequest(fetchBookings, onFetchBookings, ({userId, reject}, error) =>
    reject(userId, error),
  );
}

function* onFetchBookings({userId, resolve}: ActionOf<typeof fetchBookings>) {
  const requestContext = yield* select(getRequestContext);
  const {data} = yield* request<BookingResponse[]>('GET', '/v1/bookings', {
    withAuthentication: true,
    lang: requestContext.locale,
  });
  yield* throwIfUserChanged(requestContext);
  yield* put(resolve(userId, data, requestContext.locale));
}
