import {useMemo} from 'react';
import {useSupportedRouteIds} from '@/core/remoteFlags';
import {useSelector} from '@/core/store/hooks';
import {useRequestIfMissing} from '@/core/store/useRequestIfMissing';
import {fetchRoutes, getRoutes} from '../routesSlice';

/**
 * The routes on offer, the newest first: [routes, isLoading, error, retry]. They are also requested if
 * the store has them, because they stay in the previous language if a change of language fails.
 */
export function useRoutes() {
  const supportedIds = useSupportedRouteIds();
  const storedRoutes = useSelector(getRoutes);
  const [routes, isLoading, error, retry] = useRequestIfMissing(storedRoutes, {
    isMissing: !storedRoutes,
    shouldRequest: true,
    request: fetchRoutes,
    dependencies: [],
  });
  const supported = useMemo(
    () =>
      routes
        ?.filter(({id}) => supportedIds.includes(String(id)))
        .sort((one, other) => other.id - one.id),
    [routes, supportedIds],
  );
  return [supported, isLoading, error, retry] as const;
}
