import {useEffect, useRef, useState} from 'react';
import {onConnectionChange} from '@/platform/connectivity';

/** Pauses between the attempts, in ms. There are only a few, because the picture may not exist. */
const RETRY_DELAYS = [2000, 10_000, 60_000];

/**
 * Whether the picture from `source` couldn't be loaded, and the callback to report that. The failure
 * is forgotten after a while, and when the connection returns, so that the picture is loaded again.
 */
export function useLoadFailure(source: unknown) {
  const [failedSource, setFailedSource] = useState<unknown>();
  const retryCount = useRef(0);
  const hasFailed = failedSource !== undefined;
  if (hasFailed && failedSource !== source) setFailedSource(undefined);
  useEffect(() => {
    retryCount.current = 0;
  }, [source]);
  useEffect(() => {
    if (!hasFailed) return undefined;
    const loadAgain = () => setFailedSource(undefined);
    const delay = RETRY_DELAYS[retryCount.current++];
    const timer = delay && setTimeout(loadAgain, delay);
    const stopListening = onConnectionChange(({isConnected}) => {
      if (isConnected) loadAgain();
    });
    return () => {
      clearTimeout(timer);
      stopListening();
    };
  }, [hasFailed]);
  return [hasFailed, () => setFailedSource(source)] as const;
}
