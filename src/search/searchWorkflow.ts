import {put, select, takeEvery} from 'typed-redux-saga';
import {getNetworkMode, updateNetworkMode} from '@/core/network/networkSlice';
import {answerSearches} from './data/answerSearches';
import {getSearchDriver} from './getSearchDriver';
import {clearCache} from './searchSlice';

/** Searches where the network mode says; with a change of it, what was found is forgotten. */
export function* searchWorkflow() {
  yield* takeEvery(String(updateNetworkMode), function* onNetworkModeUpdate() {
    yield* put(clearCache());
  });
  yield* answerSearches(function* () {
    return getSearchDriver(yield* select(getNetworkMode));
  });
}
