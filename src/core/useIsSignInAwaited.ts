import {useEffect, useState} from 'react';
import {useIsLoggedInOrLoading} from './useAuth';

/** In ms. */
const LONGEST_WAIT = 10_000;

/** Requests wait until somebody is signed in. Where that takes too long they go out, and fail. */
export function useIsSignInAwaited() {
  const isMissing = useIsLoggedInOrLoading() === undefined;
  const [isLate, setLate] = useState(false);
  useEffect(() => {
    if (!isMissing) return undefined;
    const timer = setTimeout(() => setLate(true), LONGEST_WAIT);
    return () => clearTimeout(timer);
  }, [isMissing]);
  return isMissing && !isLate;
}
