import {useEffect, useState} from 'react';
import {appStore} from '@/platform/store';

/** Whether the store has a newer version. False until the store answers, or if that fails. */
export function useCheckVersion() {
  const [needsUpdate, setNeedsUpdate] = useState(false);
  useEffect(() => {
    appStore.storeHasNewerVersion().then(setNeedsUpdate, () => {});
  }, []);
  return {needsUpdate};
}
