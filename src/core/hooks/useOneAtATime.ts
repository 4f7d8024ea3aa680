import {useRef} from 'react';
import {useStableCallback} from './useStableCallback';

/** A function that never changes and calls the latest `action`, unless an earlier call is still under way. */
export function useOneAtATime<Args extends unknown[]>(action: (...args: Args) => Promise<unknown>) {
  const isRunning = useRef(false);
  return useStableCallback(async (...args: Args) => {
    if (isRunning.current) return;
    isRunning.current = true;
    try {
      await action(...args);
    } finally {
      isRunning.current = false;
    }
  });
}
