import {useMemo} from 'react';
import {useHeld} from '@/core/hooks/useHeld';
import {useBoundDispatch, useSelector} from '@/core/store/hooks';
import type {Coordinate} from './mapState';
import {
  getPermission,
  getPosition,
  Permissions,
  requestPermission,
  unWatchGeolocation,
  watchGeolocation,
} from './positionSlice';

/** Where the traveller is, or was last; the same object until they move. */
export function useUserPosition(): {position: Coordinate | undefined} {
  const {latitude, longitude} = useSelector(getPosition);
  const position = useMemo(
    () => (latitude && longitude ? {latitude, longitude} : undefined),
    [latitude, longitude],
  );
  return {position};
}

/** The request rejects unless the permission is granted. A position follows a moment after the grant. */
export const useUserLocationPermission = () => ({
  permission: useSelector(getPermission),
  doRequestPermission: useBoundDispatch(requestPermission),
});

/**
 * For screens that want live positions: they ask for a token with the focus, and give it back without.
 * Without the permission they are refused. Once it is granted, `doWatchGeolocation` is another
 * function, so that an effect that depends on it asks anew.
 */
export function useGeolocation() {
  const isGranted = useSelector(getPermission) === Permissions.GRANTED;
  const watch = useBoundDispatch(watchGeolocation);
  return {
    doWatchGeolocation: useHeld(() => watch(), [watch, isGranted]),
    doUnWatchGeolocation: useBoundDispatch(unWatchGeolocation),
  };
}
