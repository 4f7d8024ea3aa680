import {useCallback, useMemo} from 'react';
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

/** The traveller's current or last known position. Keeps its identity until they move. */
export function useUserPosition(): {position: Coordinate | undefined} {
  const {latitude, longitude} = useSelector(getPosition);
  const position = useMemo(
    () => (latitude && longitude ? {latitude, longitude} : undefined),
    [latitude, longitude],
  );
  return {position};
}

/** `doRequestPermission` rejects if it is refused. The position arrives a moment after a grant. */
export const useUserLocationPermission = () => ({
  permission: useSelector(getPermission),
  doRequestPermission: useBoundDispatch(requestPermission),
});

/**
 * For screens that need live positions. `doWatchGeolocation` resolves with a token; pass it to
 * `doUnWatchGeolocation` to stop. It rejects without the permission, and changes its identity once
 * the permission is granted, so that effects run again.
 */
export function useGeolocation() {
  const isGranted = useSelector(getPermission) === Permissions.GRANTED;
  const watch = useBoundDispatch(watchGeolocation);
  return {
    // oxlint-disable-next-line react/exhaustive-deps -- see above
    doWatchGeolocation: useCallback(() => watch(), [watch, isGranted]),
    doUnWatchGeolocation: useBoundDispatch(unWatchGeolocation),
  };
}
