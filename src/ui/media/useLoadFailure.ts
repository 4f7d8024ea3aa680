import {useEffect, useState} from 'react';
import {onConnectionChange} from '@/platform/connectivity';

/**
 * Whether the picture from `source` couldn't be loaded, and the callback to report that. When the
 * connection returns, the failure is forgotten, so that the picture is loaded again.
 */
export function useLoadFailure(source: unknown) {
  const [failedSource, setFailedSource] = useState<unknown>();
  const hasFailed = failedSource !== undefined;
  if (hasFailed && failedSource !== source) setFailedSource(undefined);
  useEffect(() => {
    if (!hasFailed) return undefined;
    return onConnectionChange(({isConnected}) => {
      if (isConnected) setFailedSource(undefined);
    });
  }, [hasFailed]);
  return [hasFailed, () => setFailedSource(source)] as const;
}
