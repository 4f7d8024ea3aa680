/** By default, Android waits forever for a response. */
export const REQUEST_TIMEOUT_MS = 30_000;

/** For requests that contain a photo: connections may be slow. */
export const UPLOAD_TIMEOUT_MS = 600_000;

/** Creates a `fetch` that aborts the request unless the whole response arrives in time. */
export const fetchWithin =
  (timeoutMs: number): typeof fetch =>
  (input, init) => {
    const request = new Request(input, init);
    const timeout = AbortSignal.timeout(timeoutMs);
    // Safari lacks `any` before version 17.4. There, only Safari's own timeout applies.
    return fetch(request, {signal: AbortSignal.any?.([request.signal, timeout])});
  };

export const fetchInTime = fetchWithin(REQUEST_TIMEOUT_MS);
