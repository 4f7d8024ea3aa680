import {select} from 'typed-redux-saga';
import {waitFor} from '../waitFor';
import {getNetworkMode, NetworkMode} from './networkSlice';

/** The mode, as soon as a start has settled it; `NOT_SET` only if that takes too long. */
export function* knownNetworkMode() {
  const isSet = (mode: NetworkMode) => mode !== NetworkMode.NOT_SET;
  try {
    yield* waitFor(() => select((state) => isSet(getNetworkMode(state))));
  } catch {
    // Then callers do without a network.
  }
  return yield* select(getNetworkMode);
}
