import {useEffect, useState} from 'react';

const TIMEOUT_MS = 10_000;

/**
 * Whether to show that something is still loading, such as the user after the start. Becomes false
 * after `TIMEOUT_MS`, even if it is still missing.
 */
export function useIsLoadingWithTimeout(isMissing: boolean) {
  const [hasTimedOut, setHasTimedOut] = useState(false);
  useEffect(() => {
    if (!isMissing) return undefined;
    const timer = setTimeout(() => setHasTimedOut(true), TIMEOUT_MS);
    return () => clearTimeout(timer);
  }, [isMissing]);
  return isMissing && !hasTimedOut;
}
