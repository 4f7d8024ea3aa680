import type {ReactNode} from 'react';

/** A request that runs for longer than this, in ms, may never get a response: don't share it. */
export const STUCK_AFTER_MS = 5000;

/**
 * Put it around the app once. It fetches the cached data again when the connection returns, or when
 * the traveller comes back to the app. It also sends a new request if a page is opened again whose
 * first request gets no response.
 */
export interface RequestCacheProps {
  children: ReactNode;
}
