/** In ms. The native downloads of Android and iOS have the same limit. */
const STALLED_AFTER_MS = 60_000;

/**
 * Runs a transfer, and aborts it when it has received no data for a minute. By default, browsers
 * wait forever. `transfer` gets the signal for its request, and a function to call whenever data
 * arrives. Aborting `signal` aborts the transfer, too.
 */
export async function abortIfStalled<Result>(
  transfer: (signal: AbortSignal, onData: () => void) => Promise<Result>,
  signal?: AbortSignal,
) {
  const request = new AbortController();
  const cancel = () => request.abort(signal?.reason);
  const abort = () => request.abort(new Error('The download has stalled'));
  let timer = setTimeout(abort, STALLED_AFTER_MS);
  const restartTimer = () => {
    clearTimeout(timer);
    timer = setTimeout(abort, STALLED_AFTER_MS);
  };
  signal?.addEventListener('abort', cancel);
  if (signal?.aborted) cancel();
  try {
    return await transfer(request.signal, restartTimer);
  } finally {
    clearTimeout(timer);
    signal?.removeEventListener('abort', cancel);
  }
}
