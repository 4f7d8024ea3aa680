import {useRef} from 'react';
import {useStableCallback} from './useStableCallback';

/** A function with a stable identity. Calls the latest `action`, unless a call is still running. */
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
