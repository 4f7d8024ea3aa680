import {AppState} from 'react-native';
import type {Unsubscribe} from './unsubscribe';

/** Calls the listener whenever the traveller comes back to the app, or to its browser tab. */
export const onForeground = (listener: () => void): Unsubscribe => {
  const subscription = AppState.addEventListener('change', (state) => {
    if (state === 'active') listener();
  });
  return () => subscription.remove();
};
