import {useEffect, useState} from 'react';

/** In ms. */
const LONGEST_WAIT = 10_000;

/**
 * Whether to show that something is still loading, such as the user after the start. Becomes false
 * after `LONGEST_WAIT`, even if it is still missing.
 */
export function useIsAwaited(isMissing: boolean) {
  const [isLate, setLate] = useState(false);
  useEffect(() => {
    if (!isMissing) return undefined;
    const timer = setTimeout(() => setLate(true), LONGEST_WAIT);
    return () => clearTimeout(timer);
  }, [isMissing]);
  return isMissing && !isLate;
}
