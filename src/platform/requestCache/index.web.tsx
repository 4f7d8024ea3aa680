import {SWRConfig} from 'swr';
import {restartStuckRequests} from './restartStuckRequests';
import {retryFailedRequest} from './retryFailedRequest';
import type {RequestCacheProps} from './types';

/** In browsers, SWR itself notices a new connection and the traveller's return. */
export const RequestCache = ({children}: RequestCacheProps) => (
  <SWRConfig value={settings}>{children}</SWRConfig>
);

const settings = {use: [restartStuckRequests], onErrorRetry: retryFailedRequest};
