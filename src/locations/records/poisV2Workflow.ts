import {call, delay, put, takeEvery} from 'typed-redux-saga';
import {getV1LocationsQuery} from '@/api/apiV2';
import {unwrapResponse} from '@/api/unwrapResponse';
import {login, logout, refreshTokenSuccess} from '@/core/auth';
import {throwIfUserChanged} from '@/core/requestContext';
import {poisV2} from './poisV2';
import {loadInBatches} from './loadInBatches';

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
    const query = {poi_id: String(id)};
    const headers = {'Accept-Language': requestContext.locale};
    const poi = yield* call(() => unwrapResponse(getV1LocationsQuery({query, headers})));
    yield* throwIfUserChanged(requestContext);
    return poi;
  });
}
