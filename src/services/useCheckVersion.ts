import {useEffect, useState} from 'react';
import {appStore} from '@/platform/store';

/** Whether the store has a newer version than this one. False until it has answered, and when it doesn't. */
export function useCheckVersion() {
  const [needsUpdate, setNeedsUpdate] = useState(false);
  useEffect(() => {
    appStore.storeHasNewerVersion().then(setNeedsUpdate, () => {});
  }, []);
  return {needsUpdate};
}
