import {
  getCurrentPositionAsync,
  getForegroundPermissionsAsync,
  hasServicesEnabledAsync,
  requestForegroundPermissionsAsync,
  watchPositionAsync,
  type LocationObject,
  type LocationPermissionResponse,
} from 'expo-location';
import type {Coordinates, Permission, Position} from './types';

export const position: Position = {
  permission: async () => toPermission(await getForegroundPermissionsAsync()),
  askPermission: async () => toPermission(await requestForegroundPermissionsAsync()),
  current: async () => toCoordinates(await getCurrentPositionAsync(withoutSettingsDialog)),
  watch(onPosition, onError, {minDistanceInMetres} = {}) {
    const subscription = watchPositionAsync(
      {...withoutSettingsDialog, distanceInterval: minDistanceInMetres},
      (location) => onPosition(toCoordinates(location)),
      onError,
    );
    subscription.catch((error) => onError?.(error));
    return () => void subscription.then((started) => started.remove()).catch(() => {});
  },
};

/** Without Android's dialog that offers to turn on a more accurate position. */
const withoutSettingsDialog = {mayShowUserSettingsDialog: false};

const toCoordinates = ({coords: {latitude, longitude}}: LocationObject): Coordinates => ({
  latitude,
  longitude,
});

/** "granted" also means that the app gets only an approximate position. */
const toPermission = async ({
  granted,
  canAskAgain,
}: LocationPermissionResponse): Promise<Permission> => {
  if (!(await hasServicesEnabledAsync())) return 'unavailable';
  if (granted) return 'granted';
  return canAskAgain ? 'denied' : 'blocked';
};
