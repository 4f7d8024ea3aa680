import {
  getTrackingPermissionsAsync,
  PermissionStatus,
  requestTrackingPermissionsAsync,
} from 'expo-tracking-transparency';
import {Platform} from 'react-native';
import type {TrackingPermission, TrackingStatus} from './types';

const statuses: Record<PermissionStatus, TrackingStatus> = {
  [PermissionStatus.GRANTED]: 'authorized',
  [PermissionStatus.DENIED]: 'denied',
  [PermissionStatus.UNDETERMINED]: 'not-determined',
};

const iphone: TrackingPermission = {
  status: async () => statuses[(await getTrackingPermissionsAsync()).status],
  ask: async () => statuses[(await requestTrackingPermissionsAsync()).status],
};

/**
 * Undefined on Android, where the app needs its own prompt: the package would return "granted"
 * without asking.
 */
export const trackingPermission = Platform.OS === 'ios' ? iphone : undefined;
