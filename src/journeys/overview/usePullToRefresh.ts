import {useState} from 'react';

/** Pull-to-refresh for a list. The spinner shows until all requests have succeeded or failed. */
export function usePullToRefresh(...reload: (() => Promise<unknown>)[]) {
  const [refreshing, setRefreshing] = useState(false);
  const onRefresh = async () => {
    setRefreshing(true);
    await Promise.allSettled(reload.map((ask) => ask()));
    setRefreshing(false);
  };
  return {refreshing, onRefresh};
}
