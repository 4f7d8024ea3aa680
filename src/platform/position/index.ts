import {
  getCurrentPositionAsync,
  getForegroundPermissionsAsync,
  hasServicesEnabledAsync,
  requestForegroundPermissionsAsync,
  watchPositionAsync,
  type LocationObject,
  type LocationPermissionResponse,
} from 'expo-location';
import type {Fix, Permission, Position} from './types';

export const position: Position = {
  permission: async () => describe(await getForegroundPermissionsAsync()),
  askPermission: async () => describe(await requestForegroundPermissionsAsync()),
  current: async () => toFix(await getCurrentPositionAsync(quietly)),
  watch(onFix, onError, {everyMetres} = {}) {
    const subscription = watchPositionAsync(
      {...quietly, distanceInterval: everyMetres},
      (location) => onFix(toFix(location)),
      onError,
    );
    subscription.catch((error) => onError?.(error));
    return () => void subscription.then((started) => started.remove()).catch(() => {});
  },
};

/** Without Android's dialog that offers to turn on a more accurate position. */
const quietly = {mayShowUserSettingsDialog: false};

const toFix = ({coords: {latitude, longitude}}: LocationObject): Fix => ({latitude, longitude});

/** "granted" also means that the app gets only an approximate position. */
const describe = async ({
  granted,
  canAskAgain,
}: LocationPermissionResponse): Promise<Permission> => {
  if (!(await hasServicesEnabledAsync())) return 'unavailable';
  if (granted) return 'granted';
  return canAskAgain ? 'denied' : 'blocked';
};
