import {useState} from 'react';

/** For a list that is pulled down: shows that it loads until all answers are in, or have failed. */
export function usePullToRefresh(...reload: (() => Promise<unknown>)[]) {
  const [refreshing, setRefreshing] = useState(false);
  const onRefresh = async () => {
    setRefreshing(true);
    await Promise.allSettled(reload.map((ask) => ask()));
    setRefreshing(false);
  };
  return {refreshing, onRefresh};
}
