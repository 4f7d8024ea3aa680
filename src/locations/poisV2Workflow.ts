import {delay, put, takeEvery} from 'typed-redux-saga';
import type {LocationResponse} from '@/api/apiV2/types.gen';
import {request} from '@/api/requestV2';
import {login, logout, refreshTokenSuccess} from '@/core/auth';
import {throwIfUserChanged} from '@/core/requestContext';
import {poisV2} from './poisV2';
import {loadInBatches} from './records/loadInBatches';

/** The records depend on the user, so each login, logout and token refresh clears them. */
export function* poisV2Workflow() {
  yield* takeEvery([String(login), String(logout)], function* () {
    yield* put(poisV2.reset());
  });
  yield* takeEvery(String(refreshTokenSuccess), function* () {
    yield* delay(1000);
    yield* put(poisV2.reset());
  });
  yield* loadInBatches(poisV2, function* (id, requestContext) {
    const {data} = yield* request<LocationResponse>('GET', '/v1/locations/query', {
      params: {poi_id: id},
      withAuthentication: true,
      lang: requestContext.locale,
    });
    yield* throwIfUserChanged(requestContext);
    return data;
  });
}
