import {SWRConfig} from 'swr';
import {onConnectionChange} from '../connectivity';
import {onForeground} from '../onForeground';
import {restartStuckRequests} from './restartStuckRequests';
import {retryFailedRequest} from './retryFailedRequest';
import type {RequestCacheProps} from './types';

export const RequestCache = ({children}: RequestCacheProps) => (
  <SWRConfig value={settings}>{children}</SWRConfig>
);

const settings = {
  use: [restartStuckRequests],
  onErrorRetry: retryFailedRequest,
  // The library calls the two functions below only if it has its own `provider`.
  provider: () => new Map(),
  initFocus: onForeground,
  initReconnect: (revalidate: () => void) =>
    onConnectionChange(({isConnected}) => {
      if (isConnected) revalidate();
    }),
};
