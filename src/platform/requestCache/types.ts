import type {ReactNode} from 'react';

/**
 * Put it around the app once. It fetches the cached data again when the connection returns, or when
 * the traveller comes back to the app.
 */
export interface RequestCacheProps {
  children: ReactNode;
}
