import {call, put, select} from 'typed-redux-saga';
import {getV1Bookings} from '@/api/apiV2';
import {unwrapResponse} from '@/api/unwrapResponse';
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
  const headers = {'Accept-Language': requestContext.locale};
  const bookings = yield* call(() => unwrapResponse(getV1Bookings({headers})));
  yield* throwIfUserChanged(requestContext);
  yield* put(resolve(userId, bookings, requestContext.locale));
}
