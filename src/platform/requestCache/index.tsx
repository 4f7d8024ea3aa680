import {AppState} from 'react-native';
import {SWRConfig} from 'swr';
import {onConnectionChange} from '../connectivity';
import type {RequestCacheProps} from './types';

export const RequestCache = ({children}: RequestCacheProps) => (
  <SWRConfig value={settings}>{children}</SWRConfig>
);

const settings = {
  // Only a cache of its own listens to these two.
  provider: () => new Map(),
  initFocus: (askAgain: () => void) => {
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'active') askAgain();
    });
    return () => subscription.remove();
  },
  initReconnect: (askAgain: () => void) =>
    onConnectionChange(({isConnected}) => {
      if (isConnected) askAgain();
    }),
};
