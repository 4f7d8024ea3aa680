import {SWRConfig, type SWRConfiguration} from 'swr';
import {onConnectionChange} from '../connectivity';

/** Repeats a failed request after a pause, as SWR does, but at once if the connection returns. */
export const retryFailedRequest: SWRConfiguration['onErrorRetry'] = (
  error,
  key,
  config,
  revalidate,
  options,
) => {
  let isRepeated = false;
  const repeat = () => {
    if (isRepeated) return;
    isRepeated = true;
    stopListening();
    void revalidate(options);
  };
  const stopListening = onConnectionChange(({isConnected}) => {
    if (isConnected) repeat();
  });
  SWRConfig.defaultValue.onErrorRetry(error, key, config, repeat as typeof revalidate, options);
};
