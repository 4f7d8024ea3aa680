import {useMemo} from 'react';
import {useSupportedRouteIds} from '@/core/remoteFlags';
import {useSelector} from '@/core/store/hooks';
import {fetchRoutes, getRoutes} from '../routesSlice';
import {useFetchedOnce} from './useFetchedOnce';

/** The routes on offer, the newest first: [routes, isLoading, error]. */
export function useRoutes() {
  const supportedIds = useSupportedRouteIds();
  const [routes, isLoading, error] = useFetchedOnce(useSelector(getRoutes), fetchRoutes);
  const supported = useMemo(
    () =>
      routes
        ?.filter(({id}) => supportedIds.includes(String(id)))
        .sort((one, other) => other.id - one.id),
    [routes, supportedIds],
  );
  return [supported, isLoading, error] as const;
}
