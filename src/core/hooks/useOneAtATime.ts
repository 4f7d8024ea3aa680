import {useRef} from 'react';
import {useStableCallback} from './useStableCallback';

/** A function that never changes and calls the latest `action`, unless an earlier call is still under way. */
export function useOneAtATime(action: () => Promise<unknown>) {
  const isRunning = useRef(false);
  return useStableCallback(async () => {
    if (isRunning.current) return;
    isRunning.current = true;
    try {
      await action();
    } finally {
      isRunning.current = false;
    }
  });
}
