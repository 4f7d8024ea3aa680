import {useEffect, useState} from 'react';
import {useHasAnonymousSignInFailed} from './useAuth';

const TIMEOUT_MS = 10_000;

/**
 * Whether to show that the user or the token is still loading after the start. Becomes permanently
 * false when the anonymous sign-in fails, or after `TIMEOUT_MS`, even if it is still missing.
 */
export function useIsLoadingWithTimeout(isMissing: boolean) {
  const [hasEnded, setHasEnded] = useState(false);
  // Later attempts to sign in don't bring the spinner back.
  if (useHasAnonymousSignInFailed() && !hasEnded) setHasEnded(true);
  useEffect(() => {
    if (!isMissing) return undefined;
    const timer = setTimeout(() => setHasEnded(true), TIMEOUT_MS);
    return () => clearTimeout(timer);
  }, [isMissing]);
  return isMissing && !hasEnded;
}
