import {useEffect, useState} from 'react';

/** In ms. */
const LONGEST_WAIT = 10_000;

/** Whether to wait for what is missing, such as a user after the start. What takes too long isn't waited for. */
export function useIsAwaited(isMissing: boolean) {
  const [isLate, setLate] = useState(false);
  useEffect(() => {
    if (!isMissing) return undefined;
    const timer = setTimeout(() => setLate(true), LONGEST_WAIT);
    return () => clearTimeout(timer);
  }, [isMissing]);
  return isMissing && !isLate;
}
