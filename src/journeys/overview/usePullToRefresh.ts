import {useState} from 'react';

/** Pull-to-refresh for a list. The spinner shows until all requests have succeeded or failed. */
export function usePullToRefresh(...requests: (() => Promise<unknown>)[]) {
  const [refreshing, setRefreshing] = useState(false);
  const onRefresh = async () => {
    setRefreshing(true);
    await Promise.allSettled(requests.map((request) => request()));
    setRefreshing(false);
  };
  return {refreshing, onRefresh};
}
