import {call, put, race, take, takeEvery} from 'typed-redux-saga';
import type {Poi} from '@/api/apiV1/types.gen';
import {request} from '@/api/requestV1';
import type {RequestContext} from '@/core/requestContext';
import {waitForNetworkMode} from '@/core/network/waitForNetworkMode';
import {NetworkMode, updateNetworkMode} from '@/core/network/networkSlice';
import {getPoiById as getOfflinePoiById} from '@/offline/getPoiById';
import {pois} from './pois';
import {loadInBatches} from './loadInBatches';

/** Sites come from API v1 or, offline, from the phone. A change of the network mode clears them. */
export function* poisWorkflow() {
  yield* takeEvery(String(updateNetworkMode), function* () {
    yield* put(pois.reset());
  });
  yield* loadInBatches(pois, function* (id, requestContext) {
    while ((yield* waitForNetworkMode()) === NetworkMode.ONLINE) {
      // If the app goes offline meanwhile, stop waiting for the service.
      const {poi, change} = yield* race({
        poi: call(fetchPoiById, id, requestContext),
        change: take(String(updateNetworkMode)),
      });
      if (!change) return poi as Poi;
    }
    return yield* call(getOfflinePoiById, `poi-${id}`);
  });
}

function* fetchPoiById(id: number, {locale}: RequestContext) {
  const {data} = yield* request<Poi>('GET', `/api/v1/pois/${id}`, {params: {locale}});
  return data;
}
