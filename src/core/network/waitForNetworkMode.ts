import {select} from 'typed-redux-saga';
import {waitFor} from '../waitFor';
import {getNetworkMode, NetworkMode} from './networkSlice';

/** Waits until the start has set the network mode. Returns `NOT_SET` if that takes too long. */
export function* waitForNetworkMode() {
  const isSet = (mode: NetworkMode) => mode !== NetworkMode.NOT_SET;
  try {
    yield* waitFor(() => select((state) => isSet(getNetworkMode(state))));
  } catch {
    // Callers treat `NOT_SET` as offline.
  }
  return yield* select(getNetworkMode);
}
