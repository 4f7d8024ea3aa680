import {put, select, takeEvery} from 'typed-redux-saga';
import {getNetworkMode, updateNetworkMode} from '@/core/network/networkSlice';
import {handleSearchRequests} from './data/handleSearchRequests';
import {getSearchDriver} from './getSearchDriver';
import {clearCache} from './searchSlice';

/** Answers searches with the driver for the network mode. A new mode clears the cached results. */
export function* searchWorkflow() {
  yield* takeEvery(String(updateNetworkMode), function* onNetworkModeUpdate() {
    yield* put(clearCache());
  });
  yield* handleSearchRequests(function* () {
    return getSearchDriver(yield* select(getNetworkMode));
  });
}
